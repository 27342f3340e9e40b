import { Text, View } from 'react-native';
import { browser } from '@core/services/browser';
import { CheckBox } from '@/components/fields/CheckBox';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { useAppSelector } from '@/store/hooks';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { lcPrivacyUrl } from '@/vocabulary/appConstants';

/** Consent to LevelCredit's terms. */
export function TermsAndConditions({ checked, onPress }: { checked: boolean; onPress: () => void }) {
  const link = useAppSelector(termsAndConditionsSelector.getLCLink);
  return (
    <View style={styles.band}>
      <CheckBox
        isCheckboxSquare
        checked={checked}
        accessibilityLabel="I agree to LevelCredit’s Terms and Conditions and Privacy Policy"
        onPress={onPress}
        hitSlop={{ left: 10, right: 10 }}
      />
      <View style={styles.texts}>
        <Text style={styles.text}>I agree to LevelCredit’s </Text>
        <UnderlinedTextButton
          text="Terms and Conditions"
          onPress={() => link && browser.open(link)}
          containerStyle={styles.link}
        />
        <Text style={styles.text}> and </Text>
        <UnderlinedTextButton text="Privacy Policy" onPress={() => browser.open(lcPrivacyUrl)} />
      </View>
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginHorizontal: -space.l,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: theme.accentLight15,
  },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: space.xs },
  link: { maxWidth: '100%' },
  text: text.body,
});
