import { StyleSheet, View } from 'react-native';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { TryAgain } from '@/components/loading/TryAgain';
import { WayBack } from './WayBack';

/** In place of a screen that failed. It can be left also when the header has gone with it. */
export const ScreenFailure = ({ onRetry }: FailureProps) => (
  <View style={styles.fill}>
    <WayBack />
    <TryAgain onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: 'white' } });
