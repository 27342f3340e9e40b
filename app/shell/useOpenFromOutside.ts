import { useEffect, useRef } from 'react';
import { whenUncovered } from '@core/views/overlays/overlay';
import { appstateAction } from '@/store/appstate/actions';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/**
 * For tapped notifications and links: opens their screen once nothing lies over the app, and has read again what may not
 * know of their news. Only the last one counts, and none outlives the sign-out.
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
