import * as fc from 'fast-check';
import type { Answer, Received } from '@core/api/testServer';
import type { PostReply } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { networkAction } from '@/store/network/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { setupAction } from '@/store/setup/actions';
import { fieldOf } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { singlePostActions } from './actions';
import { singlePostSelector } from './selectors';

type App = Awaited<ReturnType<Awaited<ReturnType<typeof createTestPhone>>['startApp']>>;

/** A server that keeps the comments on one post. Its answers can get lost. */
async function createPhone() {
  const replies: PostReply[] = [];
  const faults = { reply: '', areReadsLost: false };
  function reply({ method, url, body }: Received): Answer {
    if (url === '/users/mobile_settings') return { body: { community_feed: true } };
    if (!url.startsWith('/community/')) return { body: {} };
    if (method === 'GET')
      return faults.areReadsLost
        ? undefined
        : { body: { thread_id: 5, replies: [...replies], reply_count: replies.length } };
    const { reply: fault } = faults;
    if (fault === 'refused') return { status: 400 };
    if (fault !== 'lost before')
      replies.push({ id: replies.length, body: JSON.parse(body).body, user: { user_id: 'id of Ada' } });
    return fault ? undefined : { body: {} };
  }
  const phone = await createTestPhone(reply);
  return {
    replies,
    faults,
    async startApp() {
      const app = await phone.startApp();
      if (!app.getState().authorization.isAuth) app.dispatch(authAction.saveAuth(...signInOf('Ada')));
      app.dispatch(setupAction.setup());
      await until(() => app.getState().setup.completed);
      return app;
    },
  };
}

const getPost = ({ getState }: App) => singlePostSelector.getSinglePost(getState(), 5);
const getField = ({ getState }: App) => textsSelector.getDraft(getState(), fieldOf.post(5)).words;
const countWaiting = ({ getState }: App) => textsSelector.getSent(getState()).length;
const isHeldUp = ({ getState }: App) => textsSelector.isHeldUp(getState(), fieldOf.post(5));
const write = (app: App, text: string) => app.dispatch(singlePostActions.submitReply({ threadId: 5, text }));

const { now } = Date;
let minutes = 0;
jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000 * minutes);

test('whatever gets lost, a comment arrives once or stands in its field again', async () => {
  const { replies, faults, startApp } = await createPhone();
  const app = await startApp();
  app.dispatch(singlePostActions.fetchSinglePost({ threadId: 5 }));
  await until(() => !!getPost(app));
  let number = 0;
  const fault = fc.constantFrom('', 'refused', 'lost before', 'lost after');
  const life = fc.asyncProperty(fault, async (given) => {
    faults.reply = given;
    const text = `Comment ${number++}`;
    write(app, text);
    expect(getPost(app)?.replies?.at(-1)?.body).toBe(text);
    expect(getPost(app)?.reply_count).toBe(replies.length + 1);
    if (given === 'lost before') {
      await until(() => isHeldUp(app));
      faults.reply = '';
      minutes++; // the server must have finished the first request by now
      app.dispatch(networkAction.onInternetReconnected());
    }
    await until(() => countWaiting(app) === 0);
    const hasArrived = replies.some(({ body }) => body === text);
    expect([hasArrived, getField(app).includes(text)]).toEqual([given !== 'refused', given === 'refused']);
    await until(() => getPost(app)?.reply_count === replies.length);
    expect(getPost(app)?.replies?.map(({ body }) => body)).toEqual(replies.map(({ body }) => body));
  });
  await fc.assert(life, { numRuns: 20 });
});

test.each(['lost after', 'lost before'])(
  'a comment whose answer got %s arrives once, also when the app ends meanwhile',
  async (fault) => {
    const { replies, faults, startApp } = await createPhone();
    const first = await startApp();
    Object.assign(faults, { reply: fault, areReadsLost: true });
    write(first, 'Hello');
    await until(() => isHeldUp(first)); // the phone can't find out whether the comment has arrived
    await first.close();

    Object.assign(faults, { reply: '', areReadsLost: false });
    minutes++;
    const second = await startApp();
    await until(() => countWaiting(second) === 0);
    expect(replies.map(({ body }) => body)).toEqual(['Hello']);
  },
);
