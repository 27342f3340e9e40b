import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import { inspectionAction } from '../state/rooms/actions';
import type { ChecklistParams } from '../routes';
import type { ChecklistRoom } from '../state/rooms/readRooms';

/**
 * Brings a room to the top of the list, alone open or as it is, and what opened under a press into sight. `asked` is what
 * the screen was opened with.
 */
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

  /** No further than it takes, and never past its beginning. */
  const showWhole = useCallback((view: View) => {
    const body = scrollView.current;
    body?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      list.current?.measureInWindow((_listX, listTop) =>
        view.measureInWindow((_viewX, viewTop, _viewWidth, viewHeight) => {
          const hidden = viewTop + viewHeight - (top + height);
          if (hidden > 0) body.scrollTo({ y: top - listTop + Math.min(hidden, viewTop - top) });
        }),
      ),
    );
  }, []);

  const keep = (roomName: string) => (view: View | null) => {
    if (view) views.current.set(roomName, view);
    else views.current.delete(roomName);
  };
  return { scrollView, list, keep, show, showOnly, showWhole };
}
