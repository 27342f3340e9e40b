import { Image, Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { accentLine, cardFrame } from '../parts/cardFrame';
import { SmallBanner } from './SmallBanner';

type Props = {
  image?: string;
  /** "contain" shows the whole picture, "cover" fills the frame. */
  imageFit: 'contain' | 'cover';
  maker?: string | number;
  title?: string;
  description?: string;
  banner: string;
  onPress: () => void;
};

export const WideCard = ({ image, imageFit, maker, title, description, banner, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.card}>
    <Image source={{ uri: image }} resizeMode={imageFit} style={[styles.image, styles[imageFit]]} />
    <View style={styles.row}>
      <View style={styles.names}>
        {!!maker && <Text style={styles.maker}>{maker}</Text>}
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
      </View>
      <SmallBanner text={banner} />
    </View>
    <View style={styles.line} />
    <Text style={styles.description} numberOfLines={2}>
      {description}
    </Text>
  </Touchable>
);

const { dimension, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  card: { ...cardFrame, gap: space.s },
  image: { width: '100%', borderRadius: radius.s },
  contain: { height: 0.24 * dimension.fullHeight },
  cover: { height: 0.2 * dimension.fullHeight, backgroundColor: theme.background },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  names: { flex: 1 },
  maker: text.small,
  title: text.rowTitle,
  line: accentLine,
  description: text.body,
});
