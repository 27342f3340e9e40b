import { Text, View } from 'react-native';
import { useNow } from '@core/hooks/useNow';
import { toDateTime } from '@core/utils/time';
import type { NextAutoPay } from '@core/api/types';
import { appStyles, createThemedStyles } from '@/theme';
import { commonHelpers } from '@/vocabulary/commonHelpers';

type Props = {
  nextAutoPay: NextAutoPay;
  /** The resident's name, for the greeting. */
  name?: string;
};

/** The next autopay, or a greeting when there is none. */
export function TopLine({ nextAutoPay: { nextDebitDay, skipped }, name = '' }: Props) {
  const [firstName] = name.split(' ');
  const timeOfDay = commonHelpers.getTimeBasedGreeting(useNow());
  if (nextDebitDay)
    return (
      <View style={styles.band}>
        <Text style={styles.text}>Next Auto Payment</Text>
        <Text style={styles.text}>
          {skipped && <Text style={styles.skipped}>skipped </Text>}
          <Text style={skipped && styles.struck}>{toDateTime(nextDebitDay).toFormat('L/d/yy')}</Text>
        </Text>
      </View>
    );
  if (!firstName) return null;
  return (
    <View style={styles.band}>
      <Text role="heading" style={styles.greeting}>
        {`Good ${timeOfDay} ${firstName}!`}
      </Text>
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  band: {
    ...appStyles.splitRow,
    paddingHorizontal: space.l,
    paddingVertical: 12,
    backgroundColor: theme.primaryLight5,
  },
  text: { ...text.label, color: theme.primaryDark25 },
  greeting: { ...text.sectionTitle, color: theme.primaryDark25 },
  skipped: { ...text.small, color: theme.primaryDark25 },
  struck: { textDecorationLine: 'line-through' },
});
