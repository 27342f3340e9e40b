import { Text, View } from 'react-native';
import { CustomCheckBox } from '@/components/fields/CustomCheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { shouldContinue: boolean; disclaimerText: string; onDisclaimerPress: () => void };

/** Has to be checked before the resident can continue. */
export const PlaidAcknowledgement = ({ shouldContinue, disclaimerText, onDisclaimerPress }: Props) => (
  <View style={styles.row}>
    <CustomCheckBox
      testID="accept-reauth"
      accessibilityLabel={disclaimerText}
      checked={shouldContinue}
      onPress={onDisclaimerPress}
    />
    <Text style={styles.text} onPress={onDisclaimerPress}>
      {disclaimerText}
    </Text>
  </View>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  text: { ...text.small, flex: 1 },
});
