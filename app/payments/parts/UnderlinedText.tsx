import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { text: string; textStyle?: StyleProp<TextStyle>; underlineStyle?: StyleProp<ViewStyle> };

/** A heading with a broad coloured underline, which white-label themes leave out. */
export const UnderlinedText = ({ text, textStyle, underlineStyle }: Props) => (
  <View style={styles.box}>
    {appStyles.theme.isDefault() && <View style={[styles.stroke, underlineStyle]} />}
    <Text role="heading" style={[styles.text, textStyle]}>
      {text}
    </Text>
  </View>
);

const { dimension, text: type, theme } = appStyles;
const styles = createThemedStyles({
  box: { alignSelf: 'flex-start' },
  stroke: {
    position: 'absolute',
    left: 0.027 * dimension.fullWidth,
    bottom: 0.0035 * dimension.fullHeight,
    width: '96%',
    height: 0.011 * dimension.fullHeight,
    backgroundColor: theme.accent,
  },
  text: { ...type.screenTitle, ...type.strong, color: theme.primaryDark25 },
});
