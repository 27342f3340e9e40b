import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { browser } from '@core/services/browser';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';
import { supportUrls } from '@/vocabulary/appConstants';
import type { OnboardingParams } from '../routes';
import { SignedOutScreen } from '../SignedOutScreen';

type Props = NativeStackScreenProps<OnboardingParams, 'SignUp'>;

/** Shows whose account will be created. */
export default function Confirm({ navigation, route: { params } }: Props) {
  const { first_name = '', last_name = '', property_name = '' } = params.linkData;
  const { address1 = '', unit_name = '', city = '', state = '', zip = '' } = params.linkData;
  return (
    <SignedOutScreen
      headerText={`Welcome ${first_name}!`}
      subHeaderText="We're so thrilled you're here."
      onPress={() => navigation.navigate('SignUpForm', params)}
    >
      <View style={styles.card}>
        <View style={styles.top}>
          <Text style={styles.name}>
            {first_name} {last_name}
          </Text>
          <UnderlinedTextButton text="this isn't me" onPress={() => browser.open(supportUrls.TOLVA)} />
        </View>
        <View>
          <Text style={styles.text}>
            {address1}, {unit_name}
          </Text>
          <Text style={styles.text}>
            {city}, {state} {zip}
          </Text>
        </View>
        <Text style={styles.text}>{property_name}</Text>
      </View>
      <Text style={styles.note}>
        Please make sure these are your current account details before clicking continue
      </Text>
    </SignedOutScreen>
  );
}

const { dimension, radius, space, text } = appStyles;

const styles = createThemedStyles({
  card: {
    width: 0.88 * dimension.fullWidth,
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: 'white',
    ...appStyles.shadowStyle,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
  name: { ...text.sectionTitle, flexShrink: 1 },
  text: text.body,
  note: {
    ...text.body,
    width: 0.8 * dimension.fullWidth,
    marginTop: space.s,
    textAlign: 'center',
  },
});
