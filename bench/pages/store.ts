import type { ChatMessage, Device, Post } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { chatAction } from '@/social/chat/state/actions';
import { chatSelector } from '@/social/chat/state/selectors';
import { singlePostActions, postsAction } from '@/social/community/state/actions';
import { postsSelector } from '@/social/community/state/selectors';
import { configureStore } from '../../app/root/configureStore';
import type { AppAction, RootState } from '../../app/store/state';
import { devicesAction } from '@/smart/state/devices/actions';
import { devicesSelector } from '@/smart/state/devices/selectors';

const MESSAGES = 10_000;
const CHANNELS = 4;

const many = <T>(count: number, make: (index: number) => T) =>
  Array.from({ length: count }, (_, index) => make(index));
const channelUrl = (index: number) => `channel-${index % CHANNELS}`;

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
const device = (index: number): Device => ({
  id: index,
  type: index % 2 ? 'switch' : 'thermostat',
  name: `Device ${index}`,
  last_state: { data: { state: 'off', current_temp: 70 } },
});

type Built = ReturnType<typeof configureStore>;

/** Builds the store, and measures the time until the stored state has been restored. */
async function restore(): Promise<{ built: Built; time: number }> {
  const start = performance.now();
  const built = configureStore();
  await new Promise<void>((done) => {
    const check = () => built.persistor.getState().bootstrapped && done();
    built.persistor.subscribe(check);
    built.persistor.persist();
  });
  return { built, time: performance.now() - start };
}

/** An action that happens again and again while a screen is shown, and the selectors that the screen then reads. */
type Scene = {
  action: (index: number) => AppAction;
  readScreen: (state: RootState, index: number) => unknown;
};

const scenes: Scene[] = [
  {
    action: (index) =>
      chatAction.messageReceived(message(MESSAGES + index), { userId: 'user-1', nickname: 'Ada' }),
    readScreen: (state, index) => chatSelector.getFormattedMessagesForChannel(state, channelUrl(index)),
  },
  {
    action: (index) => singlePostActions.likePostOptimistic({ threadId: index, userId: 1 }),
    readScreen: (state) => postsSelector.getMostRecentPosts(state),
  },
  {
    action: (index) => devicesAction.deviceUpdate({ body: { id: index % 50, current_temp: index } }),
    readScreen: (state) => [
      devicesSelector.getAdjustedSwitches(state),
      devicesSelector.getAdjustedNonSwitches(state),
    ],
  },
];

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/** With the conversations, the posts and the devices of a busy home in the state. */
export async function timeStore() {
  await restore(); // a warm-up, since the first run takes longer
  const empty = await restore();
  const { store, persistor } = empty.built;
  store.dispatch(authAction.saveAuth({ units: [1] }, { id: 1, id_token: 'token', refresh_token: 'refresh' }));
  const messages = many(MESSAGES, message);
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

  const timeUpdate = ({ action, readScreen }: Scene, index: number) => {
    const start = performance.now();
    store.dispatch(action(index));
    readScreen(store.getState(), index);
    chatSelector.getTotalUnreadCount(store.getState()); // read by the tab bar below every screen
    return performance.now() - start;
  };
  const updates = scenes.map((scene) => median(many(200, (index) => timeUpdate(scene, index))));

  await persistor.flush();
  persistor.pause();
  const full = await restore();
  const stored = chatSelector.getMessagesLength(full.built.store.getState());
  if (stored < MESSAGES) throw new Error(`Only ${stored} messages were stored`);
  full.built.store.dispatch(authAction.deauth());
  return { update: Math.max(...updates), restore: full.time - empty.time };
}
