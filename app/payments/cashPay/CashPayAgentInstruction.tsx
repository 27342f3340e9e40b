import { Text, View } from 'react-native';
import { TextScroll } from '@core/views/lists/TextScroll';
import { appStyles, createThemedStyles } from '@/theme';
import { usePayments } from '../state/usePaymentContext';
import { Nav } from './Nav';

const instructions = [
  'Your store is an authorized location for Domivo bill payments.',
  'Select "Domivo Community Payments" to make a bill payment.',
  "Enter the customer's Domivo Account ID Number, collect their payment and instruct resident to keep their receipt.",
  'There is a $4.00 fee for a customer to make any Domivo payments.',
  'Payments do not go to the name of the property but are processed under the Domivo name only.',
  'All payments are to be processed via the CheckFreePay system. MoneyGram is not an authorized provider for any Domivo bill.',
];

/** To be shown to the agent at the store. */
export default function AgentInstructions() {
  const accountNumber = usePayments(({ cashPayConfig }) => cashPayConfig?.accountNumber);
  return (
    <View style={styles.screen}>
      <Nav />
      <TextScroll contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          Account ID: <Text style={styles.number}>{accountNumber}</Text>
        </Text>
        {instructions.map((instruction, index) => (
          <View key={instruction} style={styles.step}>
            {index < instructions.length - 1 && <View style={styles.line} />}
            <View style={styles.bullet}>
              <Text style={[styles.index, { color: appStyles.readableOn(appStyles.theme.getAccent()) }]}>
                {index + 1}
              </Text>
            </View>
            <Text style={styles.text}>{instruction}</Text>
          </View>
        ))}
      </TextScroll>
    </View>
  );
}

const SIDE = 36;
const { color, space, text, theme } = appStyles;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: { padding: space.l },
  title: { ...text.dialogTitle, marginBottom: space.l },
  number: { color: theme.accentDark25 },
  step: { flexDirection: 'row', gap: space.m, paddingBottom: space.l },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: SIDE / 2 - 1,
    width: 2,
    backgroundColor: theme.line2,
  },
  bullet: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: theme.accent,
  },
  index: { ...text.label, ...text.strong },
  text: { ...text.lead, flex: 1, paddingTop: space.xs },
});
