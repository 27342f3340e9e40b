import { Image, Text, View } from 'react-native';
import type { Post } from '@core/api/types';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { appStyles, createThemedStyles } from '@/theme';
import { countOf } from '../parts/counts';
import { Author } from './Author';

type Props = { post: Post; isLiked: boolean; toggleLike: () => void; open: () => void };

export function PostCard({ post, isLiked, toggleLike, open }: Props) {
  const { title, body, user, created_at, likes, reply_count, metadata } = post;
  const image = metadata?.images?.[0];
  const { getText2, getPrimaryText } = appStyles.theme;
  return (
    <View style={styles.card}>
      <TouchableNative accessibilityLabel={title} onPress={open} style={styles.content}>
        {image && <Image source={{ uri: image }} style={styles.image} aria-hidden />}
        <View style={styles.texts}>
          <Author isInCard user={user} createdAt={created_at} />
          <Text style={styles.title}>{title}</Text>
          <View style={styles.line} />
        </View>
      </TouchableNative>
      {/* Outside of the button above: a button can't contain links. */}
      <Hyperlink style={styles.body} numberOfLines={2} suppressHighlighting onPress={open}>
        {body}
      </Hyperlink>
      <View style={styles.counts}>
        <Touchable
          aria-pressed={isLiked}
          accessibilityLabel={`Like ${title ?? 'this post'}, ${countOf(likes, 'like')}`}
          hitSlop={10}
          onPress={toggleLike}
          style={styles.count}
        >
          <Icon
            name={isLiked ? 'heart' : 'heart-outline'}
            size={20}
            color={isLiked ? getPrimaryText() : getText2()}
          />
          <Text style={styles.number}>{countOf(likes, 'like')}</Text>
        </Touchable>
        <View style={styles.count}>
          <Icon name="chatbubble-outline" size={18} color={getText2()} />
          <Text style={styles.number}>{countOf(reply_count, 'comment')}</Text>
        </View>
      </View>
    </View>
  );
}

const { color, dimension, radius, shadowStyle, space, text, theme, touchTarget } = appStyles;
const WIDTH = 0.9 * dimension.fullWidth;

const styles = createThemedStyles({
  card: {
    width: WIDTH,
    marginVertical: space.m,
    borderRadius: radius.s,
    backgroundColor: color.screenBg,
    ...shadowStyle,
  },
  content: { borderRadius: radius.s, overflow: 'hidden' },
  image: { width: WIDTH, height: WIDTH, backgroundColor: theme.background },
  texts: { gap: space.s, padding: space.m, paddingBottom: 0 },
  title: { ...text.rowTitle, ...text.strong },
  line: { width: WIDTH / 7, height: 2, backgroundColor: theme.accent },
  body: { ...text.body, paddingTop: space.s, paddingHorizontal: space.m },
  counts: { flexDirection: 'row', gap: space.l, paddingHorizontal: space.m },
  count: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: touchTarget },
  number: text.small,
});
