import { StyleSheet, View } from 'react-native';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { TryAgain } from '@/components/loading/TryAgain';
import { appstateAction } from '@/store/appstate/actions';
import { authSelector } from '@/store/authorization/selectors';
import { useAppStore } from '@/store/hooks';
import { WayBack } from './WayBack';

/** In place of a screen that failed. It can be left also when the header has gone with it. */
export function ScreenFailure({ onRetry }: FailureProps) {
  const store = useAppStore();
  function retry() {
    // The store's data may be what it failed by.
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
