import { useEffect, useRef } from 'react';
import { whenUncovered } from '@core/views/overlays/overlay';
import { appstateAction } from '@/store/appstate/actions';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/**
 * For tapped notifications and links: closes everything that covers the app, then opens their screen. Data that may be
 * older than their news are read again. Only the last one counts, and a sign-out cancels it.
 */
export function useOpenFromOutside(): (open: () => void) => void {
  const dispatch = useAppDispatch();
  const isAuth = useAppSelector(authSelector.getIsAuth);
  const giveUp = useRef<() => void>(undefined);
  useEffect(() => () => giveUp.current?.(), [isAuth]);
  return (open) => {
    dispatch(appstateAction.onLinkFollowed());
    giveUp.current?.();
    giveUp.current = whenUncovered(open);
  };
}
