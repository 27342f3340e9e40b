import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

export const SmallBanner = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.pill, style]}>
    <Text
      numberOfLines={2}
      style={[styles.text, { color: appStyles.readableOn(appStyles.theme.getAccent()) }]}
    >
      {text}
    </Text>
  </View>
);

const { dimension, space, text, theme } = appStyles;
const HEIGHT = Math.max(28, dimension.fullWidth / 12);

const styles = createThemedStyles({
  pill: {
    minWidth: 0.2 * dimension.fullWidth,
    maxWidth: '100%',
    minHeight: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.xs,
    paddingHorizontal: 10,
    borderRadius: HEIGHT,
    backgroundColor: theme.accent,
  },
  text: { ...text.small, ...text.strong, textAlign: 'center' },
});
