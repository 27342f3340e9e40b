import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Post, PostReply } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { Avatar } from '@/components/people/Avatar';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { Composer } from '../../parts/Composer';
import { ScrollViewWithBackToTop } from '../parts/ScrollViewWithBackToTop';
import { ThreadScreen } from '../parts/ThreadScreen';
import type { CommunityParams } from '../routes';
import { singlePostActions } from '../state/actions';
import { singlePostSelector } from '../state/selectors';
import { Author } from './Author';
import { Comments } from './Comments';

type Props = NativeStackScreenProps<CommunityParams, 'SinglePost'>;

export default function SinglePostContainer({ route }: Props) {
  const { threadId } = route.params;
  const dispatch = useAppDispatch();
  const unsentText = useAppSelector((state) => singlePostSelector.getUnsentReply(state, threadId));
  return (
    <ThreadScreen<Post>
      threadId={threadId}
      held={useAppSelector(singlePostSelector.getSinglePost)}
      hasFailed={useAppSelector(singlePostSelector.hasFailed)}
      fetch={() => void dispatch(singlePostActions.fetchSinglePost({ threadId }))}
    >
      {(post) => (
        <SinglePost
          post={post}
          unsentText={unsentText}
          onUnsentTextTaken={() => dispatch(singlePostActions.unsentReplyTaken(threadId))}
          submitReply={(text) => dispatch(singlePostActions.submitReply({ threadId, text }))}
        />
      )}
    </ThreadScreen>
  );
}

type PostProps = {
  post: Partial<Post>;
  unsentText: string;
  onUnsentTextTaken: () => void;
  submitReply: (text: string) => void;
};

/** A comment that was written here has no time yet. */
const getOwnReply = (replies: readonly PostReply[]) => replies.findLast(({ inserted_at }) => !inserted_at);

function SinglePost({ post, submitReply, ...unsent }: PostProps) {
  const { user, title, body, created_at, replies = [], reply_count, metadata } = post;

  function send(reply: string) {
    tracker.logEvent('COMMUNITY_POST_COMMENT');
    submitReply(reply);
  }
  return (
    <KeyboardAvoidingView>
      <ScrollViewWithBackToTop added={getOwnReply(replies)?.id}>
        <Avatar url={metadata?.images?.[0]} icon="people" />
        <View style={styles.post}>
          <Author user={user} createdAt={created_at} />
          <View style={styles.line} />
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Hyperlink style={styles.body}>{body}</Hyperlink>
        </View>
        <Comments comments={replies} replyCount={reply_count} />
      </ScrollViewWithBackToTop>
      <Composer {...unsent} placeholder="Comment" buttonText="post" onSend={send} />
    </KeyboardAvoidingView>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  post: { gap: space.m, padding: 0.05 * dimension.fullWidth },
  line: { width: 0.15 * dimension.fullWidth, height: 2, backgroundColor: theme.accent },
  title: text.dialogTitle,
  body: { ...text.body, color: theme.text1 },
});
