import { api, isUncertain } from '@core/api';
import type { CommunityEvent, Id, Post, PostReply } from '@core/api/types';
import { id } from '@core/utils/id';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut, changeAtOnce } from '@/store/carryOut';
import { inTurn } from '@/store/inTurn';
import { type ActionOf, call, put, select, takeEvery, takeLatest, type Watcher } from '@/store/effects';
import { modalAction } from '@/store/modal/actions';
import type { RootState } from '@/store/state';
import { appMessages } from '@/vocabulary/appMessages';
import { eventsAction, singleEventAction, singlePostActions } from './actions';
import { readUntilUnchanged } from './reading';
import { singleEventSelector, singlePostSelector } from './selectors';
import { isAmong } from './threads';

// One post or event: opening it, and what the resident does with it. Edits show at once wherever the thread stands; each
// runs to its end, and those of one thread reach the server in their order.

const thing = (threadId: Id) => `thread ${threadId}`;

const read = <Thread extends Post | CommunityEvent>(threadId: Id, getHeld: (state: RootState) => unknown) =>
  readUntilUnchanged(
    getHeld,
    inTurn(thing(threadId), () => call(api.getSingleThread<Thread>, threadId)),
  );

/** When the answer gets lost, the thread itself tells whether the edit has arrived. */
const edit = <Thread extends Post | CommunityEvent>(
  threadId: Id,
  request: (threadId: Id) => Promise<unknown>,
  isDone: (thread: Thread) => boolean,
) =>
  inTurn(thing(threadId), function* () {
    try {
      yield* call(request, threadId);
    } catch (error) {
      if (!isUncertain(error) || !isDone(yield* call(api.getSingleThread<Thread>, threadId))) throw error;
    }
  });

function* fetchSinglePost({ threadId }: ActionOf<'FETCH_SINGLE_POST'>) {
  yield* carryOut(
    singlePostActions,
    'fetchSinglePost',
    () => call(read<Post>, threadId, singlePostSelector.getSinglePost),
    appMessages.failedToFetchSinglePost,
  );
}

function* fetchSingleEvent({ threadId }: ActionOf<'FETCH_SINGLE_EVENT'>) {
  yield* carryOut(
    singleEventAction,
    'fetchSingleEvent',
    () => call(read<CommunityEvent>, threadId, singleEventSelector.getSingleEvent),
    appMessages.failedToFetchSingleEvent,
  );
}

function* withUser(threadId: Id) {
  const userId = yield* select(authSelector.getUserId);
  if (userId === undefined) throw new Error('Nobody is signed in');
  return { threadId, userId };
}

function* likePost({ threadId }: ActionOf<'UPDATE_LIKE_POST'>) {
  const change = yield* call(withUser, threadId);
  yield* changeAtOnce(
    singlePostActions.likePostOptimistic(change),
    singlePostActions.likePostRevert(change),
    edit<Post>(threadId, api.likePost, ({ likes_by }) => isAmong(likes_by, change.userId)),
    appMessages.failedToLikePost,
  );
}

function* unlikePost({ threadId }: ActionOf<'UPDATE_UNLIKE_POST'>) {
  const change = yield* call(withUser, threadId);
  yield* changeAtOnce(
    singlePostActions.unlikePostOptimistic(change),
    singlePostActions.unlikePostRevert(change),
    edit<Post>(threadId, api.unlikePost, ({ likes_by }) => !isAmong(likes_by, change.userId)),
    appMessages.failedToUnlikePost,
  );
}

/** The resident's own comments that say just that. One that was written here has no author's id yet. */
const countAlike = ({ replies = [] }: Partial<Post>, text: string, userId: Id | undefined) =>
  replies.filter(
    ({ body, user }) => body === text && (user?.user_id === undefined || sameId(user.user_id, userId)),
  ).length;

function* submitReply({ threadId, text }: ActionOf<'UPDATE_SUBMIT_REPLY'>) {
  const { name, picture } = yield* select(authSelector.getProfile);
  const userId = yield* select(authSelector.getUserId);
  const before = countAlike(yield* select(singlePostSelector.getSinglePost), text, userId);
  const reply: PostReply = { id: id.generateId(), body: text, user: { name, picture } };
  yield* changeAtOnce(
    singlePostActions.submitReplyOptimistic({ threadId, reply }),
    singlePostActions.submitReplyRevert({ threadId, reply }),
    edit<Post>(
      threadId,
      () => api.replyToPost(text, threadId),
      (post) => countAlike(post, text, userId) > before,
    ),
    appMessages.failedToSubmitReply,
  );
}

function* attendEvent({ threadId }: ActionOf<'UPDATE_ATTEND_EVENT'>) {
  const change = yield* call(withUser, threadId);
  const isOnList = yield* changeAtOnce(
    eventsAction.attendEventOptimistic(change),
    eventsAction.attendEventRevert(change),
    edit<CommunityEvent>(threadId, api.attendEvent, ({ rsvps }) => isAmong(rsvps, change.userId)),
    appMessages.failedToRsvpEvent,
  );
  if (isOnList)
    yield* put(modalAction.showModal({ main: 'Success', sub: 'You have been added to the RSVP list' }));
}

function* unattendEvent({ threadId }: ActionOf<'UPDATE_UNATTEND_EVENT'>) {
  const change = yield* call(withUser, threadId);
  yield* changeAtOnce(
    eventsAction.unattendEventOptimistic(change),
    eventsAction.unattendEventRevert(change),
    edit<CommunityEvent>(threadId, api.unattendEvent, ({ rsvps }) => !isAmong(rsvps, change.userId)),
    appMessages.failedToDeleteEventRsvp,
  );
}

export const threadWatchers: Watcher[] = [
  takeLatest('FETCH_SINGLE_POST', fetchSinglePost),
  takeLatest('FETCH_SINGLE_EVENT', fetchSingleEvent),
  takeEvery('UPDATE_LIKE_POST', likePost),
  takeEvery('UPDATE_UNLIKE_POST', unlikePost),
  takeEvery('UPDATE_SUBMIT_REPLY', submitReply),
  takeEvery('UPDATE_ATTEND_EVENT', attendEvent),
  takeEvery('UPDATE_UNATTEND_EVENT', unattendEvent),
];
