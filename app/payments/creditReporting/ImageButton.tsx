import { type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The small button of a banner. */
export const ImageButton = ({ text: label, onPress, style, textStyle }: Props) => (
  <Touchable onPress={onPress} hitSlop={appStyles.size.hitSlop} style={[styles.button, style]}>
    <Text style={[styles.text, { color: appStyles.readableOn(appStyles.theme.getAccent()) }, textStyle]}>
      {label}
    </Text>
  </Touchable>
);

const { dimension, font, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    minWidth: 0.32 * dimension.fullWidth,
    minHeight: 0.045 * dimension.fullHeight,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: theme.accent,
  },
  text: { ...text.label, fontFamily: font.type.bold },
});
