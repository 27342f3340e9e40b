import { Text, View } from 'react-native';
import { DateTime } from 'luxon';
import type { CommunityUser, PostReply } from '@core/api/types';
import { Touchable } from '@core/views/buttons/Touchable';
import { Line } from '@/components/cards/Line';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';
import { countOf } from '../parts/counts';

/** A comment that was written here has no time yet: it is from now. */
function getMoment(insertedAt: string | undefined): string {
  const moment = insertedAt ? DateTime.fromISO(insertedAt) : DateTime.now();
  return moment.isValid ? `${moment.toFormat('L/d/yy')}  @${moment.toFormat('h:mma').toLowerCase()}` : '';
}

type OpenUser = (user: CommunityUser) => void;

function Comment({ comment, openUser }: { comment: PostReply; openUser: OpenUser }) {
  const { user = {}, body, inserted_at } = comment;
  return (
    <View style={styles.comment}>
      <Touchable
        accessibilityLabel={`About ${user.name}`}
        onPress={() => openUser(user)}
        disabled={user.user_id === undefined}
      >
        <CircleAvatar imageURI={user.picture} name={user.name} imageStyle={styles.picture} />
      </Touchable>
      <View style={styles.texts}>
        <Text style={styles.about}>
          <Text style={styles.name}>{user.name}</Text>
          {`  ${getMoment(inserted_at)}`}
        </Text>
        <Text style={styles.body}>{body}</Text>
      </View>
    </View>
  );
}

type Props = { comments: PostReply[]; replyCount?: number; openUser: OpenUser };

export const Comments = ({ comments, replyCount, openUser }: Props) => (
  <View style={styles.comments}>
    {!!replyCount && (
      <Text role="heading" style={styles.heading}>
        {countOf(replyCount, 'Comment')}
      </Text>
    )}
    {comments.map((comment, index) => (
      <View key={comment.id}>
        {index > 0 && <Line />}
        <Comment comment={comment} openUser={openUser} />
      </View>
    ))}
  </View>
);

const { dimension, space, text } = appStyles;
const DIAMETER = 0.12 * dimension.fullWidth;
const styles = createThemedStyles({
  comments: { paddingHorizontal: 0.05 * dimension.fullWidth, paddingBottom: space.l },
  heading: { ...text.label, ...text.strong, paddingVertical: space.s },
  comment: { flexDirection: 'row', gap: space.m, paddingVertical: space.m },
  picture: { width: DIAMETER, height: DIAMETER },
  texts: { flex: 1, gap: 2 },
  about: text.small,
  name: text.label,
  body: { ...text.body, color: appStyles.theme.text1 },
});
