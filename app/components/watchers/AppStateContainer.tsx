import { useEffect } from 'react';
import { AppState } from 'react-native';
import { appstateAction } from '@/store/appstate/actions';
import { useAppStore } from '@/store/hooks';

/** Draws nothing: tells the workers when the app goes to the background and when it comes back. */
export function AppStateContainer() {
  const store = useAppStore();

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      const previous = store.getState().appstate.state;
      const wasAway = previous === 'inactive' || previous === 'background';
      if (state === 'background') store.dispatch(appstateAction.onBackground());
      if (state === 'active' && wasAway) store.dispatch(appstateAction.onBackToForeground());
      if (state !== previous) store.dispatch(appstateAction.appStateChange(state));
    });
    return () => subscription.remove();
  }, [store]);

  return null;
}
