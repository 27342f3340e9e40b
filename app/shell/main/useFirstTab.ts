import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { createTabRoutes, getInitialTab } from './tabs';

/**
 * Loads the tab that most likely opens first while the servers are still asked, and tells when that is done: the shell
 * is drawn once then, and as a whole.
 */
export function useFirstTab(): boolean {
  const settings = useAppSelector(setupSelector.getSettings);
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  const tabs = createTabRoutes(settings, isPaymentOnly);
  const first = tabs.find(({ name }) => name === getInitialTab(tabs, settings))?.screen;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    const loading = Promise.allSettled([first?.load()]); // a failure shows when the tab is drawn
    void loading.then(() => setDone(true));
  }, [first]);
  return isDone;
}
