import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { appStyles } from '@/theme';
import type { ChecklistParams } from '../routes';
import { inspectionAction } from '../state/rooms/actions';
import type { ChecklistRoom } from '../state/rooms/readRooms';

/** Scrolls the list of rooms. If the screen is opened with a `roomName`, it shows that room and closes the others. */
export function useRoomScroll(rooms: readonly ChecklistRoom[], params: ChecklistParams['ListRooms']) {
  const dispatch = useAppDispatch();
  const scrollView = useRef<ScrollView>(null);
  const list = useRef<View>(null);
  const views = useRef(new Map<string, View>());
  const target = useRef<string>(undefined);

  /** Scrolls as soon as the room is rendered: a new one is still loading. */
  function scrollTo(roomName: string) {
    target.current = roomName;
  }
  const openOnly = useCallback(
    (roomName: string) => {
      target.current = roomName;
      dispatch(inspectionAction.openOnlyRoom(roomName));
    },
    [dispatch],
  );
  useEffect(() => {
    if (params?.roomName) openOnly(params.roomName);
  }, [params, openOnly]);

  // After each change of the rooms, since opening and closing them moves the target.
  useEffect(() => {
    const view = views.current.get(target.current ?? '');
    if (!view || !list.current) return;
    target.current = undefined;
    view.measureLayout(list.current, (_left, top) =>
      scrollView.current?.scrollTo({ y: top - appStyles.space.m }),
    );
  }, [rooms]);

  /** Scrolls just far enough to show the whole view, but never past its top. */
  function reveal(view: View) {
    const body = scrollView.current;
    body?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      list.current?.measureInWindow((_listX, listTop) =>
        view.measureInWindow((_viewX, viewTop, _viewWidth, viewHeight) => {
          const hidden = viewTop + viewHeight - (top + height);
          if (hidden > 0) body.scrollTo({ y: top - listTop + Math.min(hidden, viewTop - top) });
        }),
      ),
    );
  }

  const registerRoom = (roomName: string) => (view: View | null) => {
    if (view) views.current.set(roomName, view);
    else views.current.delete(roomName);
  };
  return { scrollView, list, registerRoom, scrollTo, openOnly, reveal };
}
