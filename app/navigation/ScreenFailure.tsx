import { StyleSheet, View } from 'react-native';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { TryAgain } from '@/components/loading/TryAgain';
import { appstateAction } from '@/store/appstate/actions';
import { authSelector } from '@/store/authorization/selectors';
import { useAppStore } from '@/store/hooks';
import { WayBack } from './WayBack';

/** Replaces a screen that has failed. It has its own back button, since the header may have failed too. */
export function ScreenFailure({ onRetry }: FailureProps) {
  const store = useAppStore();
  function retry() {
    // The failure may come from data in the store, so they are read again.
    if (authSelector.getIsAuth(store.getState())) store.dispatch(appstateAction.onFirstRun());
    onRetry();
  }
  return (
    <View style={styles.fill}>
      <WayBack />
      <TryAgain onRetry={retry} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: 'white' } });
