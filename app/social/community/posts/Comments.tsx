import { Text, View } from 'react-native';
import { DateTime } from 'luxon';
import type { Id, PostReply } from '@core/api/types';
import { Line } from '@/components/cards/Line';
import { useAppSelector } from '@/store/hooks';
import { fieldOf } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { ProfileButton } from '../../parts/ProfileButton';
import { countOf } from '../parts/counts';
import { toProfile } from '../parts/toProfile';

/** The server sets the time of a comment. Until it has been read back, a new one shows the current time. */
function getMoment({ inserted_at }: PostReply): string {
  const moment = inserted_at ? DateTime.fromISO(inserted_at) : DateTime.now();
  return moment.isValid ? `${moment.toFormat('L/d/yy')}  @${moment.toFormat('h:mma').toLowerCase()}` : '';
}

function Comment({ comment, isUnsent }: { comment: PostReply; isUnsent: boolean }) {
  const { user = {}, body } = comment;
  return (
    <View style={styles.comment}>
      <ProfileButton user={toProfile(user)} diameter={DIAMETER} />
      <View style={styles.texts}>
        <Text style={styles.about}>
          <Text style={styles.name}>{user.name}</Text>
          {`  ${isUnsent ? 'Not sent yet' : getMoment(comment)}`}
        </Text>
        <Text style={styles.body}>{body}</Text>
      </View>
    </View>
  );
}

type Props = { threadId: Id; comments: readonly PostReply[]; replyCount?: number };

export function Comments({ threadId, comments, replyCount }: Props) {
  const sent = useAppSelector(textsSelector.getSent);
  const areHeldUp = useAppSelector((state) => textsSelector.isHeldUp(state, fieldOf.post(threadId)));
  return (
    <View style={styles.comments}>
      {!!replyCount && (
        <Text role="heading" style={styles.heading}>
          {countOf(replyCount, 'Comment')}
        </Text>
      )}
      {comments.map((comment, index) => (
        <View key={comment.id}>
          {index > 0 && <Line />}
          <Comment comment={comment} isUnsent={areHeldUp && sent.some(({ id }) => id === comment.id)} />
        </View>
      ))}
    </View>
  );
}

const { dimension, space, text } = appStyles;
const DIAMETER = 0.12 * dimension.fullWidth;
const styles = createThemedStyles({
  comments: { paddingHorizontal: 0.05 * dimension.fullWidth, paddingBottom: space.l },
  heading: { ...text.label, ...text.strong, paddingVertical: space.s },
  comment: { flexDirection: 'row', gap: space.m, paddingVertical: space.m },
  texts: { flex: 1, gap: 2 },
  about: text.small,
  name: text.label,
  body: { ...text.body, color: appStyles.theme.text1 },
});
