import type { ChatMessage, Device, Post } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { chatAction } from '@/store/chat/actions';
import { chatSelector } from '@/store/chat/selectors';
import { postsAction } from '@/store/community/actions';
import { postsSelector } from '@/store/community/selectors';
import { configureStore } from '@/store/configureStore';
import { devicesAction } from '@/store/smart/devices/actions';
import { devicesSelector } from '@/store/smart/devices/selectors';

const many = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, index) => make(index));
const channelUrl = (index: number) => `channel-${index % 20}`;

const message = (index: number): ChatMessage => ({
  messageType: 'user',
  customType: 'chat',
  channelUrl: channelUrl(index),
  createdAt: 1_700_000_000_000 + index * 1000,
  message: `Message ${index}: is the pool open on Sunday?`,
  messageId: index + 1,
  sender: `user-${index % 30}`,
  data: '',
});
const post = (index: number): Post => ({
  thread_id: index,
  title: `Post ${index}`,
  body: 'The elevator is back in service.',
  likes: index,
  likes_by: [],
});
const device = (index: number): Device => ({ id: index, type: 'switch', name: `Lamp ${index}` });

type Built = ReturnType<typeof configureStore>;

/** The time from building the store until what was stored is back. */
async function restore(): Promise<{ built: Built; time: number }> {
  const start = performance.now();
  const built = configureStore();
  await new Promise<void>((done) => {
    const check = () => built.persistor.getState().bootstrapped && done();
    built.persistor.subscribe(check);
    check();
  });
  return { built, time: performance.now() - start };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/** With a conversation, the posts and the devices of a busy home in the state. */
export async function timeStore() {
  await restore(); // the first one also loads what it is made of
  const empty = await restore();
  const { store, persistor } = empty.built;
  store.dispatch(authAction.saveAuth({ units: [1] }, { id: 1, id_token: 'token', refresh_token: 'refresh' }));
  const messages = many(10_000, message);
  store.dispatch(
    chatAction.saveMessages({
      byId: Object.fromEntries(messages.map((one) => [one.messageId, one])),
      allIds: messages.map((one) => one.messageId),
    }),
  );
  store.dispatch(
    postsAction.fetchMostRecentPostsSuccess({ data: many(500, post), nextPage: 2, totalPages: 50 }),
  );
  store.dispatch(devicesAction.fetchDevicesSuccess(many(50, device)));

  const updates = many(200, (index) => {
    const start = performance.now();
    store.dispatch(chatAction.messageReceived(message(20_000 + index)));
    const state = store.getState();
    chatSelector.getMessagesForChannel(state, channelUrl(index));
    postsSelector.getMostRecentPosts(state);
    devicesSelector.getAdjustedSwitches(state);
    devicesSelector.getAdjustedNonSwitches(state);
    return performance.now() - start;
  });

  await persistor.flush();
  persistor.pause();
  const full = await restore();
  if (!chatSelector.getMessagesForChannel(full.built.store.getState(), channelUrl(0)).length)
    throw new Error('Nothing was stored');
  full.built.store.dispatch(authAction.deauth());
  return { update: median(updates), restore: full.time - empty.time };
}
