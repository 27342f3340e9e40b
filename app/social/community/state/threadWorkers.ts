import { api } from '@core/api';
import type { CommunityEvent, Id, Post } from '@core/api/types';
import { log } from '@core/services/logger';
import { id as ids } from '@core/utils/id';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { edit, unlessGone } from '@/store/edits/edit';
import {
  type ActionOf,
  call,
  inBackground,
  put,
  type Routine,
  select,
  takeEvery,
  takeLatest,
  type Watcher,
} from '@/store/effects';
import { modalAction } from '@/store/modal/actions';
import { readCurrent } from '@/store/readCurrent';
import type { RootState } from '@/store/state';
import { fieldOf } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { type Delivery, goOnSending, sendText } from '@/store/texts/sendText';
import { appMessages } from '@/vocabulary/appMessages';
import { eventsAction, singleEventAction, singlePostActions } from './actions';
import { singlePostSelector } from './selectors';
import { countAlike, isAmong } from './threads';

// Opens a post or an event, and sends likes, comments and attendance.

const getEdits = ({ edits }: RootState) => edits;
const readPost = (threadId: Id) => readCurrent(getEdits, () => call(api.getSingleThread<Post>, threadId));
const readEvent = (threadId: Id) =>
  readCurrent(getEdits, () => call(api.getSingleThread<CommunityEvent>, threadId));

function* fetchSinglePost({ threadId }: ActionOf<'FETCH_SINGLE_POST'>) {
  const { failedToFetchSinglePost } = appMessages;
  yield* carryOut(singlePostActions, 'fetchSinglePost', readPost(threadId), failedToFetchSinglePost);
}

function* fetchSingleEvent({ threadId }: ActionOf<'FETCH_SINGLE_EVENT'>) {
  const { failedToFetchSingleEvent } = appMessages;
  yield* carryOut(singleEventAction, 'fetchSingleEvent', readEvent(threadId), failedToFetchSingleEvent);
}

const verifyPost = (threadId: Id, hasChanged: (post: Post) => boolean): Routine<boolean> =>
  function* () {
    const post = yield* call(readPost(threadId));
    yield* put(singlePostActions.savePost(post));
    return hasChanged(post);
  };

const verifyEvent = (threadId: Id, hasChanged: (event: CommunityEvent) => boolean): Routine<boolean> =>
  function* () {
    const event = yield* call(readEvent(threadId));
    yield* put(singleEventAction.saveEvent(event));
    return hasChanged(event);
  };

function* withUser(threadId: Id) {
  const userId = yield* select(authSelector.getUserId);
  if (userId === undefined) throw new Error('Nobody is signed in');
  return { threadId, userId };
}

function* likePost({ threadId }: ActionOf<'UPDATE_LIKE_POST'>) {
  const change = yield* call(withUser, threadId);
  yield* edit(singlePostActions.likePostOptimistic(change), {
    thing: `like of ${threadId}`,
    ask: () => call(api.likePost, threadId),
    verify: verifyPost(threadId, ({ likes_by }) => isAmong(likes_by, change.userId)),
    explain: appMessages.failedToLikePost,
  });
}

function* unlikePost({ threadId }: ActionOf<'UPDATE_UNLIKE_POST'>) {
  const change = yield* call(withUser, threadId);
  yield* edit(singlePostActions.unlikePostOptimistic(change), {
    thing: `like of ${threadId}`,
    ask: unlessGone(() => call(api.unlikePost, threadId)),
    verify: verifyPost(threadId, ({ likes_by }) => !isAmong(likes_by, change.userId)),
    explain: appMessages.failedToUnlikePost,
  });
}

function* attendEvent({ threadId }: ActionOf<'UPDATE_ATTEND_EVENT'>) {
  const change = yield* call(withUser, threadId);
  const isOnList = yield* edit(eventsAction.attendEventOptimistic(change), {
    thing: `attendance of ${threadId}`,
    ask: () => call(api.attendEvent, threadId),
    verify: verifyEvent(threadId, ({ rsvps }) => isAmong(rsvps, change.userId)),
    explain: appMessages.failedToRsvpEvent,
  });
  if (isOnList)
    yield* put(modalAction.showModal({ main: 'Success', sub: 'You have been added to the RSVP list' }));
}

function* unattendEvent({ threadId }: ActionOf<'UPDATE_UNATTEND_EVENT'>) {
  const change = yield* call(withUser, threadId);
  yield* edit(eventsAction.unattendEventOptimistic(change), {
    thing: `attendance of ${threadId}`,
    ask: unlessGone(() => call(api.unattendEvent, threadId)),
    verify: verifyEvent(threadId, ({ rsvps }) => !isAmong(rsvps, change.userId)),
    explain: appMessages.failedToDeleteEventRsvp,
  });
}

/** Reads the time of the new comment, and the current number of comments. */
function* readCommentedPost(threadId: Id) {
  try {
    yield* put(singlePostActions.savePost(yield* call(readPost(threadId))));
  } catch (error) {
    log('the post with the new comment was not read', error);
  }
}

function submitting(change: ActionOf<'UPDATE_SUBMIT_REPLY_OPTIMISTIC'>): Delivery {
  const { threadId, reply, alikeBefore } = change;
  return {
    *ask() {
      yield* call(api.replyToPost, reply.body, threadId);
      yield* put(change);
      yield* inBackground(readCommentedPost, threadId);
    },
    verify: verifyPost(threadId, ({ replies }) => countAlike(replies, reply) > alikeBefore),
    explain: appMessages.failedToSubmitReply,
  };
}

function* submitReply({ threadId, text }: ActionOf<'UPDATE_SUBMIT_REPLY'>) {
  const { name, picture } = yield* select(authSelector.getProfile);
  const user_id = yield* select(authSelector.getUserId);
  const post = yield* select(singlePostSelector.getSinglePost, threadId);
  const reply = { id: ids.generateId(), body: text, user: { user_id, name, picture } };
  const change = singlePostActions.submitReplyOptimistic({
    threadId,
    reply,
    replyCount: (post?.reply_count ?? 0) + 1,
    alikeBefore: countAlike(post?.replies, reply),
  });
  yield* sendText({ id: reply.id, field: fieldOf.post(threadId), words: text, change }, submitting(change));
}

function* sendWaitingReplies() {
  for (const text of yield* select(textsSelector.getSent))
    if (text.change.type === 'UPDATE_SUBMIT_REPLY_OPTIMISTIC')
      yield* inBackground(goOnSending, text, submitting(text.change));
}

export const threadWatchers: Watcher[] = [
  takeEvery('ON_FIRST_RUN', sendWaitingReplies),
  takeLatest('FETCH_SINGLE_POST', fetchSinglePost),
  takeLatest('FETCH_SINGLE_EVENT', fetchSingleEvent),
  takeEvery('UPDATE_LIKE_POST', likePost),
  takeEvery('UPDATE_UNLIKE_POST', unlikePost),
  takeEvery('UPDATE_SUBMIT_REPLY', submitReply),
  takeEvery('UPDATE_ATTEND_EVENT', attendEvent),
  takeEvery('UPDATE_UNATTEND_EVENT', unattendEvent),
];
