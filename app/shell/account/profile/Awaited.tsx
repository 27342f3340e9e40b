import { View } from 'react-native';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { appStyles } from '@/theme';
import { SectionTitle } from './SectionTitle';

/** Stands in for a section while its record is being fetched; with `onRetry` after a failure. */
export const Awaited = ({ title, onRetry }: { title: string; onRetry?: () => void }) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    <View style={styles.place}>
      {onRetry ? <TryAgain message="This could not be loaded." onRetry={onRetry} /> : <JumpingDots />}
    </View>
  </>
);

const styles = { place: { minHeight: 0.25 * appStyles.dimension.fullHeight } };
