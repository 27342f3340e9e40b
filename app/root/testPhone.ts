import type { Action } from 'redux';
import type { AuthInfo, IdTokenProfile } from '@core/api/types';
import { startTestServer, type Answer, type Received } from '@core/api/testServer';
import type { KeyValueStorage } from '@core/platform/keyValueStorage';
import { take, type Watcher } from '@/store/effects';
import { authAction } from '@/store/authorization/actions';
import type { MessageAction } from '@/store/message/actions';
import type { RootState } from '@/store/state';

export { until } from '@core/utils/until';

let endings: (() => unknown)[] = [];
afterEach(async () => {
  for (const end of endings.reverse()) await end();
  endings = [];
});

/** Clears the timers that an app leaves behind, as a phone does when it ends the app. */
function watchTimers() {
  const timers = [jest.spyOn(global, 'setTimeout'), jest.spyOn(global, 'setInterval')];
  return () => timers.forEach((spy) => spy.mock.results.forEach(({ value }) => clearTimeout(value)));
}

const { setTimeout: wait } = global;
/** From now on the app's own pauses take a twentieth of their time. Timeouts of requests stay as they are. */
export const hurry = () =>
  jest.spyOn(global, 'setTimeout').mockImplementation((run, ms = 0) => wait(run, ms / 20));

/** A phone for tests. Each `startApp` starts the app afresh, with what earlier runs have stored. */
export async function createTestPhone(answer: (request: Received) => Answer | Promise<Answer>) {
  const server = await startTestServer(answer);
  endings.push(server.close);
  const endTimers = watchTimers();
  endings.push(endTimers);
  const plain = new Map<string, string>();
  const secure = new Map<string, string>();

  async function startApp() {
    endTimers();
    let writingsLeft = Infinity;
    const memoryStorage = (content: Map<string, string>): KeyValueStorage => ({
      getItem: async (key) => content.get(key) ?? null,
      async setItem(key, value) {
        if (writingsLeft-- > 0) content.set(key, value);
      },
      async removeItem(key) {
        if (writingsLeft-- > 0) content.delete(key);
      },
    });
    jest.resetModules();
    jest.doMock('axios', () => jest.requireActual('axios/dist/node/axios.cjs')); // this build can reach a real server
    jest.doMock('@core/platform/keyValueStorage', () => ({
      keyValueStorage: memoryStorage(plain),
      followOtherTabs: () => undefined,
    }));
    jest.doMock('@core/platform/secureStorage', () => ({
      secureStorage: memoryStorage(secure),
      followOtherTabs: () => undefined,
    }));
    // Collected at once: the real worker shows one after another.
    const messages: string[] = [];
    jest.doMock('@/store/message/workers', () => ({
      messageBarWorkers: { defaultWatchers: [keep(messages)] },
    }));
    const { api } = await import('@core/api');
    const { configureStore } = await import('./configureStore');
    const urls = {
      amenitiesUrl: `${server.origin}/amenities`,
      apiUrl: server.origin,
      paymentUrl: `${server.origin}/payments`,
      paymentStatusUrl: `${server.origin}/payment-status`,
      nextAutoPayUrl: `${server.origin}/next-autopay`,
      autoPayFlowUrl: `${server.origin}/autopay-flow`,
      mimoUrl: `${server.origin}/checklist`,
    };
    api.configure({ ...urls, appVersion: '1', appType: 'test' });

    const { store, persistor } = configureStore();
    endings.push(persistor.flush);
    persistor.persist();
    await new Promise<void>((restored) =>
      persistor.subscribe(() => persistor.getState().bootstrapped && restored()),
    );
    return {
      dispatch: store.dispatch as (action: Action) => void,
      getState: (): RootState => store.getState(),
      run: store.run,
      /** The messages that the resident got, in order. */
      messages,
      /** Ignores all writes after the next `writings` ones, as if the phone had ended the app. */
      endAfter: (writings: number) => void (writingsLeft = writings),
      /** Ends the app in the middle of what it does: from now on it writes and sends nothing. */
      kill() {
        writingsLeft = 0;
        store.dispatch(authAction.deauth());
      },
      /** Lets what is under way come to its end, then ends the app. */
      async close() {
        await persistor.flush();
        persistor.pause();
      },
    };
  }

  return { startApp, plain, secure, server, stored: () => JSON.stringify([...plain, ...secure]) };
}

const keep = (messages: string[]): Watcher =>
  function* () {
    while (true) messages.push((yield* take<MessageAction>('SHOW_MESSAGE')).message);
  };

/** A sign-in in which every value names its owner. */
export function signInOf(name: string): [IdTokenProfile, AuthInfo] {
  return [
    { name, email: `${name}@example.com`, units: [`unit of ${name}`] },
    {
      id: `id of ${name}`,
      id_token: `token of ${name}`,
      refresh_token: `refresh of ${name}`,
      sendbird_token: `chat of ${name}`,
      payment_token_info: { access_token: `pay of ${name}` },
    },
  ];
}
