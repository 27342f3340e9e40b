import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

const SMALL = 0.1331 * appStyles.dimension.fullWidth;
const BIG = 0.1775 * appStyles.dimension.fullWidth;

/** Only looks like a button: what is around it handles the press. Grows with its text. */
const AdButton = ({ text: label, width }: { text: string; width: number }) => (
  <View style={[styles.button, { minWidth: width, minHeight: 0.6 * width }]}>
    <Text style={[styles.text, { color: appStyles.readableOn(appStyles.theme.getAccent()) }]}>{label}</Text>
  </View>
);

export const GoBtn = ({ big }: { big?: boolean }) => <AdButton text="GO" width={big ? BIG : SMALL} />;

export const LearnMoreBtn = () => <AdButton text="Learn More" width={SMALL} />;

const { font, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: theme.accent,
  },
  text: { ...text.label, fontFamily: font.type.bold },
});
