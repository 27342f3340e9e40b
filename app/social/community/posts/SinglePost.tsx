import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { Id, Post, PostReply } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { Hyperlink } from '@/components/cards/Hyperlink';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { Avatar } from '@/components/people/Avatar';
import { useAppDispatch } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { fieldOf } from '@/store/texts/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { Composer } from '../../parts/Composer';
import { ScrollViewWithBackToTop } from '../parts/ScrollViewWithBackToTop';
import type { CommunityParams } from '../routes';
import { singlePostActions } from '../state/actions';
import { singlePostSelector } from '../state/selectors';
import { Author } from './Author';
import { Comments } from './Comments';

type Props = NativeStackScreenProps<CommunityParams, 'SinglePost'>;

export default function SinglePostContainer({ route }: Props) {
  const { threadId } = route.params;
  const post = useFreshStoreData(
    {
      get: (state) => singlePostSelector.getSinglePost(state, threadId),
      hasFailed: singlePostSelector.hasFailed,
      fetch: () => singlePostActions.fetchSinglePost({ threadId }),
    },
    { id: threadId },
  );
  return (
    <WhenLoaded answer={post} failure="Something went wrong">
      {(loaded) => <SinglePost post={loaded} threadId={threadId} />}
    </WhenLoaded>
  );
}

/** The resident's latest comment, until the server has given it a time. */
const getOwnReply = (replies: readonly PostReply[]) => replies.findLast(({ inserted_at }) => !inserted_at);

function SinglePost({ post, threadId }: { post: Partial<Post>; threadId: Id }) {
  const dispatch = useAppDispatch();
  const { user, title, body, created_at, replies = [], reply_count, metadata } = post;

  function send(reply: string) {
    tracker.logEvent('COMMUNITY_POST_COMMENT');
    dispatch(singlePostActions.submitReply({ threadId, text: reply }));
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
        <Comments threadId={threadId} comments={replies} replyCount={reply_count} />
      </ScrollViewWithBackToTop>
      <Composer field={fieldOf.post(threadId)} placeholder="Comment" buttonText="post" onSend={send} />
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
