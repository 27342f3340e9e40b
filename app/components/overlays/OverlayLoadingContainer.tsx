import React, { useCallback, useLayoutEffect, useReducer, useRef, useState, type ReactNode } from 'react';
import { useCover } from '@core/services/coverWhile';
import { CoveringLoader } from '@core/views/loading/LoadingPlaceholder';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { loadingAction } from '@/store/loading/actions';
import { canLeaveOverlay, getOverlayText, isOverlayLoadingShown } from '@/store/loading/selectors';
import { appStyles } from '@/theme';
import { OverlayLoading } from './OverlayLoading';

/**
 * Covers the app between `showOverlayLoading` and `hideOverlayLoading` or during `coverWhile`, and then until
 * everything below has loaded: one loader leads from the press of "Login" to the first tab.
 */
export function OverlayLoadingContainer({ children }: { children: ReactNode }) {
  const isWorking = useAppSelector(isOverlayLoadingShown);
  const isAsked = !!useCover() || isWorking;
  const [isShown, setShown] = useState(isAsked);
  if (isAsked && !isShown) setShown(true);

  const waiting = useRef(0);
  const [arrivals, countArrival] = useReducer((count: number) => count + 1, 0);
  const keep = useCallback(() => {
    waiting.current++;
    return () => {
      waiting.current--;
      countArrival();
    };
  }, []);
  // The views below have already called `keep` if they are loading.
  useLayoutEffect(() => {
    if (!isAsked && waiting.current === 0) setShown(false);
  }, [isAsked, arrivals]);
  return (
    <CoveringLoader value={keep}>
      {children}
      {isShown && <Loader />}
    </CoveringLoader>
  );
}

function Loader() {
  const [neutral] = useState(() => !appStyles.theme.isDefault()); // a sign-in may bring another look
  const dispatch = useAppDispatch();
  const leave = () => dispatch(loadingAction.leaveOverlay());
  const worker = {
    text: useAppSelector(getOverlayText),
    leave: useAppSelector(canLeaveOverlay) ? leave : undefined,
  };
  const cover = useCover() ?? worker;
  const isAuth = useAppSelector(authSelector.getIsAuth); // between two accounts the sign-in form stands below
  return (
    <OverlayLoading
      isActivated
      neutral={neutral}
      text={cover.text}
      hidesAtOnce={!isAuth}
      onLeave={cover.leave}
    />
  );
}

/** Shows the loader while it is rendered, for a slow start. The same loader then waits for the first screens. */
export function StartLoader() {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => {
    dispatch(loadingAction.showOverlayLoading());
    return () => void dispatch(loadingAction.hideOverlayLoading());
  }, [dispatch]);
  return null;
}
