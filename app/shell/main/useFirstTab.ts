import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { createTabRoutes, getInitialTab } from './tabs';

/**
 * Loads the code of the tab that will most likely open first while requests are still running, and tells when it is
 * there, so that the shell is drawn once and complete.
 */
export function useFirstTab(): boolean {
  const settings = useAppSelector(setupSelector.getSettings);
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  const tabs = createTabRoutes(settings, isPaymentOnly);
  const first = tabs.find(({ name }) => name === getInitialTab(tabs, settings))?.screen;
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    const loading = Promise.allSettled([first?.load()]); // a failure is shown when the tab is drawn
    void loading.then(() => setDone(true));
  }, [first]);
  return isDone;
}
