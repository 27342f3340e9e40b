import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { BackButton } from '@/components/buttons/BackButton';
import { TryAgain } from '@/components/loading/TryAgain';

/** In place of a screen that failed. It can be left also when the header has gone with it. */
export function ScreenFailure({ onRetry }: FailureProps) {
  const hasHeader = useContext(HeaderShownContext);
  const { type, index } = useNavigation().getState() ?? {};
  return (
    <View style={styles.fill}>
      {!hasHeader && type === 'stack' && !!index && <BackButton />}
      <TryAgain onRetry={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: 'white' } });
