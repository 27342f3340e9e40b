import { useEffect, useEffectEvent } from 'react';
import { watchAppLinks } from '@core/platform/appLinks';
import { watchLinks } from '@core/platform/attribution';
import { os } from '@core/platform/os';
import { clevertap } from '@core/services/clevertap';
import { navigation } from '@core/services/navigation';
import { authSelector } from '@/store/authorization/selectors';
import { useAppStore } from '@/store/hooks';
import { appMessages } from '@/vocabulary/appMessages';
import { readLink } from './onboarding/readLink';
import { useOpenFromOutside } from './useOpenFromOutside';

/** Opens the links that start the app or arrive while it runs. */
export function useIncomingLinks(): void {
  const store = useAppStore();
  const openFromOutside = useOpenFromOutside();
  const follow = useEffectEvent((link: string, explain?: (error: unknown) => string) =>
    openFromOutside(() => navigation.navigateWithLink(link, explain)),
  );

  useEffect(() => watchAppLinks((link) => follow(link)), []);

  useEffect(() => {
    if (os === 'ios')
      clevertap.getInitialUrl((link) => follow(link, appMessages.failedToLaunchClevertapDeepLink));
  }, []);

  // Invitations and sign-in links are ignored while somebody is signed in, not kept for later.
  useEffect(
    () =>
      watchLinks((params) => {
        const action = readLink(params);
        if (action && !authSelector.getIsAuth(store.getState())) store.dispatch(action);
      }),
    [store],
  );
}
