import { Image, Text, View, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** A picture shipped with the app. */
  image: ImageSourcePropType;
  text: string;
  imageStyle?: StyleProp<ImageStyle>;
};

/** The greeting at the top of a tab, under the app's picture or on the property's colour. */
export function IntroImage({ image, text, imageStyle }: Props) {
  if (!appStyles.theme.isDefault())
    return (
      <View style={styles.block}>
        <Text role="heading" style={styles.onBlock}>
          {text}
        </Text>
      </View>
    );
  return (
    <View>
      <Image source={image} resizeMode="cover" style={[styles.image, imageStyle]} aria-hidden />
      <Text role="heading" style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const { dimension, text, theme } = appStyles;
const height = 0.14 * dimension.fullHeight;
const styles = createThemedStyles({
  image: { width: '100%', height },
  text: {
    ...text.dialogTitle,
    marginVertical: 0.02 * dimension.fullHeight,
    marginHorizontal: 0.08 * dimension.fullWidth,
  },
  block: {
    minHeight: height,
    justifyContent: 'center',
    padding: 0.09 * dimension.fullWidth,
    backgroundColor: theme.primary,
  },
  onBlock: { ...text.dialogTitle, color: theme.onPrimary },
});
