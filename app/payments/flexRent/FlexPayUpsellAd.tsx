import { Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { Drawing } from '@core/views/pictures/Drawing';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { CheckTexts } from '../parts/wizard/method/CheckTexts';

/** Offers to split the rent, where the resident is about to pay it. */
export function FlexPayUpsellAd() {
  return (
    <View style={styles.card}>
      <View style={styles.corner}>
        <Drawing
          width={72}
          plane={[96, 72]}
          shapes={[
            { d: 'M96 0V72C84 40 40 52 0 0Z', fill: appStyles.theme.getAccentLight50() },
            { d: 'M96 0V40C80 22 62 26 44 0Z', fill: appStyles.theme.getAccent() },
          ]}
        />
      </View>
      <Text role="heading" style={styles.title}>
        Flexible Rent <Text style={styles.light}>| Subscription</Text>
      </Text>
      <Text style={styles.text}>Pay rent on your schedule & eliminate late fees</Text>
      <CheckTexts
        texts={[
          'Flexibility to pay when you get paid',
          'Smaller, more affordable payments',
          'Credit-building potential',
        ]}
      />
      <SolidButton text="Use Flexible Rent" width={WIDTH} onPress={() => navigation.navigate('FlexPay')} />
    </View>
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const WIDTH = dimension.fullWidth - 2 * space.l - 2 * space.m;
const styles = createThemedStyles({
  card: { gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: theme.accentLight15 },
  corner: { position: 'absolute', top: 0, right: 0, borderTopRightRadius: radius.m, overflow: 'hidden' },
  title: { ...text.sectionTitle, marginRight: 40 },
  light: { fontFamily: text.body.fontFamily, color: theme.text2 },
  text: text.label,
});
