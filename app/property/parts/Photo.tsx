import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';

type Props = { uri: string; label: string; style: StyleProp<ViewStyle> };

/** A resident's photo. The icon is visible if a browser can't show the photo, for example in an iPhone's own format. */
export const Photo = ({ uri, label, style }: Props) => (
  <View accessible role="img" aria-label={label} style={[styles.box, style]}>
    <Icon name="image-outline" color={appStyles.theme.text2} />
    <Image source={{ uri }} aria-hidden style={StyleSheet.absoluteFill} />
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
