import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import { inspectionAction } from '../../state/inspection/actions';
import type { ChecklistParams } from '../routes';
import type { ChecklistRoom } from './readRooms';

/** Opens one room, closes the others, and brings it to the top. `asked` is what the screen was opened with. */
export function useOnlyRoom(rooms: readonly ChecklistRoom[], asked: ChecklistParams['ListRooms']) {
  const dispatch = useAppDispatch();
  const scrollView = useRef<ScrollView>(null);
  const list = useRef<View>(null);
  const views = useRef(new Map<string, View>());
  const wanted = useRef<string>(undefined);

  const showOnly = useCallback(
    (roomName: string) => {
      wanted.current = roomName;
      dispatch(inspectionAction.openOnlyRoom(roomName));
    },
    [dispatch],
  );
  useEffect(() => {
    if (asked?.roomName) showOnly(asked.roomName);
  }, [asked, showOnly]);

  // It has its place only when the others have closed.
  useEffect(() => {
    const view = views.current.get(wanted.current ?? '');
    if (!view || !list.current) return;
    wanted.current = undefined;
    view.measureLayout(list.current, (_left, top) =>
      scrollView.current?.scrollTo({ y: top - appStyles.space.m }),
    );
  }, [rooms]);

  const keep = (roomName: string) => (view: View | null) => {
    if (view) views.current.set(roomName, view);
    else views.current.delete(roomName);
  };
  return { scrollView, list, keep, showOnly };
}
