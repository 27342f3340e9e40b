import { useEffect } from 'react';
import { watchAppLinks } from '@core/platform/appLinks';
import { watchLinks } from '@core/platform/attribution';
import { os } from '@core/platform/os';
import { clevertap } from '@core/services/clevertap';
import { navigation } from '@core/services/navigation';
import { authSelector } from '@/store/authorization/selectors';
import { useAppStore } from '@/store/hooks';
import { appMessages } from '@/vocabulary/appMessages';
import { readLink } from './onboarding/readLink';

/** The links that open the app or come while it runs. Those of tapped notifications take the same road. */
export function useIncomingLinks(): void {
  const store = useAppStore();

  useEffect(() => watchAppLinks((link) => navigation.navigateWithLink(link)), []);

  useEffect(() => {
    if (os === 'ios')
      clevertap.getInitialUrl((link) =>
        navigation.navigateWithLink(link, appMessages.failedToLaunchClevertapDeepLink),
      );
  }, []);

  // Invitations and sign-in links are for nobody who is signed in, and not for later either.
  useEffect(
    () =>
      watchLinks((params) => {
        const action = readLink(params);
        if (action && !authSelector.getIsAuth(store.getState())) store.dispatch(action);
      }),
    [store],
  );
}
