import { ScrollView, Text, View } from 'react-native';
import { navigation } from '@core/services/navigation';
import { EndSpace } from '@core/views/lists/EndSpace';
import { appStyles, createThemedStyles } from '@/theme';
import { UnderlinedText } from '../../parts/UnderlinedText';
import { Benefits } from './Benefits';
import { PromoBanner } from './PromoBanner';

const benefits = [
  { title: 'Report your rent payments', text: 'to the credit bureaus via LevelCredit' },
  { title: "We'll keep you updated", text: 'with a log of all months reported payments' },
];

/** For residents who could have their rent reported. */
export const SignUpPromo = () => (
  <ScrollView style={styles.screen}>
    <PromoBanner buttonText="Sign Up" onPress={() => navigation.navigate('OptIn', {})}>
      <UnderlinedText text="Start" />
      <Text style={styles.now}>Reporting Now!</Text>
    </PromoBanner>
    <Benefits
      benefits={benefits}
      checkColor={appStyles.theme.getPrimaryText()}
      backgroundColor={appStyles.theme.getAccentLight15()}
    />
    <View style={styles.texts}>
      <Text style={styles.title}>Make your payments work for you!</Text>
      <Text style={styles.text}>
        With our <Text style={styles.name}>LevelCredit</Text> integration, get the credit you deserve® by
        reporting your payments made within <Text style={styles.name}>Tolva</Text>.
      </Text>
      <Text style={styles.small}>
        {'LevelCredit and "Get the Credit You Deserve" are registered trademarks of RentTrack, Inc.'}
      </Text>
    </View>
    <EndSpace />
  </ScrollView>
);

const { color, font, space, text } = appStyles;
const styles = createThemedStyles({
  screen: { backgroundColor: color.screenBg },
  now: text.screenTitle,
  texts: { padding: space.l, gap: space.m },
  title: text.sectionTitle,
  text: text.body,
  name: { fontFamily: font.type.medium },
  small: text.caption,
});
