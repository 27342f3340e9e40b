import { setupSelector } from '@/store/setup/selectors';
import { store } from '@/root/store';
import { createTabRoutes, getInitialTab } from './tabs';

/**
 * Loads the code of the tab that will most likely open first, so that the shell is complete when it appears. The first
 * start after a sign-in doesn't know the tabs yet.
 */
export async function loadFirstTab(): Promise<void> {
  const state = store.getState();
  if (!setupSelector.areSettingsKnown(state)) return;
  const settings = setupSelector.getSettings(state);
  const tabs = createTabRoutes(settings, setupSelector.isPaymentOnly(state));
  const first = tabs.find(({ name }) => name === getInitialTab(tabs, settings));
  await first?.screen.load().catch(() => undefined); // a failure is shown when the tab renders
}
