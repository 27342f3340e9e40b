import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

const SMALL = 0.1331 * appStyles.dimension.fullWidth;
const BIG = 0.1775 * appStyles.dimension.fullWidth;

/** Looks like a button; the advert around it handles the press. Grows with large text. */
const AdButton = ({ text: label, width, height }: { text: string; width: number; height: number }) => (
  <View style={[styles.button, { minWidth: width, minHeight: height }]}>
    <Text style={[styles.text, { color: appStyles.readableOn(appStyles.theme.getAccent()) }]}>{label}</Text>
  </View>
);

export function GoBtn({ big }: { big?: boolean }) {
  const width = big ? BIG : SMALL;
  return <AdButton text="GO" width={width} height={0.6 * width} />;
}

export const LearnMoreBtn = () => <AdButton text="Learn More" width={2.32 * SMALL} height={0.6 * SMALL} />;

const { font, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    backgroundColor: theme.accent,
  },
  text: { ...text.label, fontFamily: font.type.bold },
});
