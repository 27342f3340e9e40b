import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import { inspectionAction } from '../../state/inspection/actions';
import type { ChecklistParams } from '../routes';
import type { ChecklistRoom } from './readRooms';

/** Brings a room to the top of the list, alone open or as it is. `asked` is what the screen was opened with. */
export function useShownRoom(rooms: readonly ChecklistRoom[], asked: ChecklistParams['ListRooms']) {
  const dispatch = useAppDispatch();
  const scrollView = useRef<ScrollView>(null);
  const list = useRef<View>(null);
  const views = useRef(new Map<string, View>());
  const wanted = useRef<string>(undefined);

  /** Also one that is still to come. */
  const show = useCallback((roomName: string) => {
    wanted.current = roomName;
  }, []);
  const showOnly = useCallback(
    (roomName: string) => {
      show(roomName);
      dispatch(inspectionAction.openOnlyRoom(roomName));
    },
    [dispatch, show],
  );
  useEffect(() => {
    if (asked?.roomName) showOnly(asked.roomName);
  }, [asked, showOnly]);

  // It has its place only when it is drawn, and the others have closed.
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
  return { scrollView, list, keep, show, showOnly };
}
