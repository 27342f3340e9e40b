import type { Answer, Received } from '@core/api/testServer';
import { mimoAction } from '@/property/checklist/state/info/actions';
import { inspectionAction } from '@/property/checklist/state/rooms/actions';
import { accessCodeAction } from '@/property/state/actions';
import { devicesAction } from '@/smart/state/devices/actions';
import { authAction } from '@/store/authorization/actions';
import { authSelector } from '@/store/authorization/selectors';
import { getOwn } from '@/store/belongings';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { profileAction } from '@/store/profile/actions';
import { residentAction } from '@/store/resident/actions';
import { setupAction } from '@/store/setup/actions';
import { setupSelector } from '@/store/setup/selectors';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { createTestPhone, signInOf, until } from './testPhone';

type Phone = Awaited<ReturnType<typeof createTestPhone>>;
type App = Awaited<ReturnType<Phone['startApp']>>;

let phone: Phone;
let answer: (request: Received) => Answer | Promise<Answer>;

beforeEach(async () => {
  answer = () => ({ body: {} });
  phone = await createTestPhone((request) => answer(request));
});

const signIn = (app: App, name: string) => app.dispatch(authAction.saveAuth(...signInOf(name)));

function fillState(app: App, name: string) {
  signIn(app, name);
  app.dispatch(setupAction.setupSuccess({ chat: true, move_in_checklist_contact: `contact of ${name}` }));
  app.dispatch(profileAction.fetchProfileSuccess({ email: `${name}@example.com` }));
  app.dispatch(residentAction.saveResident({ contactEmail: `${name}@example.com` }));
  app.dispatch(paymentReminderAction.fetchPaymentReminderSuccess({ altEmail: `other@${name}.com` }));
  app.dispatch(devicesAction.fetchDevicesSuccess([{ id: 1, type: 'switch', name: `lamp of ${name}` }]));
  app.dispatch(accessCodeAction.fetchAccessCodeSuccess({ access_code: `code of ${name}` }));
  app.dispatch(mimoAction.fetchChecklistInfoSuccess({ checklistStatus: 'In Progress' }));
  const rooms = [{ category: `den of ${name}`, opened: false, next_level: [] }];
  app.dispatch(inspectionAction.fetchRoomsSuccess({ rooms, known: [], unitId: 1 }));
  app.dispatch(devicesAction.saveCodes(1, [{ id: 7, type: 'guest', code: `code of ${name}` }]));
}

/** Finds all values that name a resident. */
const findTraces = (text: string) => [...new Set(text.match(/\w+ of (Ada|Bo)|(Ada|Bo)@/g))].sort();
/** What an expired sign-in leaves: the inspection that wasn't saved, and whose it is. */
const waiting = ['den of Ada', 'id of Ada'];

const settle = () => new Promise((settled) => setTimeout(settled, 50));

test('a restart comes back signed in, with everything that was under way at rest', async () => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  first.dispatch(termsAndConditionsAction.showTermsAndConditionsBottomSheet());
  first.dispatch(termsAndConditionsAction.acceptTermsAndConditionsStart());
  first.dispatch(devicesAction.createCodeStart(1, 'temporary', 'guest'));
  await first.close();
  expect(JSON.stringify([...phone.plain])).not.toMatch(/(token|refresh|chat|pay|code) of Ada/);

  const second = await phone.startApp();
  const state = second.getState();
  expect(state.authorization).toEqual(first.getState().authorization);
  expect(state.profile.email).toBe('Ada@example.com');
  expect(state.property.mimo).toEqual({ checklistStatus: 'In Progress' });
  expect(state.setup).toMatchObject({ completed: false, settings: { chat: true } });
  expect(state.termsAndConditions.bottomSheet.isVisible).toBe(false);
  expect(state.isUpdating).toEqual({});
  expect(state.smart.devices.lockCodes.codes).toEqual({ 1: [{ id: 7, type: 'guest', code: 'code of Ada' }] });
});

test('a record that was stored in another shape starts afresh where it cannot be read', async () => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  await first.close();
  const [key, record] = [...phone.plain].find(([, value]) => value.includes('authorization')) ?? ['', ''];
  const { _persist, ...stored } = JSON.parse(record);
  const linkedAccounts = '{"linked_accounts":{}}';
  const users = '{"byId":[],"allIds":{}}';
  phone.plain.set(key, JSON.stringify({ ...stored, linkedAccounts, users, unit: 'null' }));
  phone.plain.set('texts', JSON.stringify({ of: '{"id of Ada":{"drafts":{"a":{"words":"Hi"}},"sent":{}}}' }));

  const state = (await phone.startApp()).getState();
  expect(state.authorization.id).toBe('id of Ada');
  expect(state.linkedAccounts).toEqual({ linked_accounts: [] });
  expect(state.unit).toEqual({});
  expect(getOwn(state.texts)).toEqual({ drafts: { a: { words: 'Hi' } }, sent: [] });
  expect(state.users).toEqual({ byId: {}, allIds: [] });
  expect(state.profile).toEqual({}); // not restored, because the record has no version
});

test.each<[string, (phone: Phone) => void]>([
  ['were lost', ({ secure }) => secure.clear()],
  ['can’t be read', ({ secure }) => secure.set('tokens', 'garbled')],
  [
    'are somebody else’s',
    ({ secure }) => secure.set('tokens', JSON.stringify({ id: 'id of Bo', token: 'token of Bo' })),
  ],
])('where the tokens %s, the resident signs in again and finds what was not saved yet', async (_, damage) => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  await first.close();
  damage(phone);

  const second = await phone.startApp();
  expect(authSelector.getIsAuth(second.getState())).toBe(false);
  await second.close();
  expect(findTraces(phone.stored())).toEqual(waiting);
  signIn(second, 'Ada');
  expect(JSON.stringify(getOwn(second.getState().inspection))).toContain('den of Ada');
});

test('tokens that outlived the app itself are removed', async () => {
  phone.secure.set('tokens', JSON.stringify({ id: 'id of Ada', token: 'token of Ada' }));
  await phone.startApp();
  await settle();
  expect(phone.stored()).not.toMatch(/Ada/);
});

describe.each([
  ['“Log out”', authAction.deauth('everything'), []],
  ['the end of a sign-in that has expired', authAction.deauth(), waiting],
])('%s', (_, end, left) => {
  test.each([0, 1, 2, 3, 4, 5, 6, 7])(
    'the app ends after %s of its writings: it is done or not, never in part',
    async (writings) => {
      const first = await phone.startApp();
      fillState(first, 'Ada');
      await first.close();

      const second = await phone.startApp();
      second.endAfter(writings);
      second.dispatch(end);
      await settle();

      const third = await phone.startApp();
      await settle();
      expect(authSelector.getIsAuth(third.getState())).toBe(writings === 0);
      if (writings === 0) return;
      expect(findTraces(phone.stored())).toEqual(left);
      expect(findTraces(JSON.stringify(third.getState()))).toEqual(left);
    },
  );
});

test('after “Log out” nothing of the resident is left, and the next one is stored as usual', async () => {
  const app = await phone.startApp();
  fillState(app, 'Ada');
  await until(() => /contact of Ada.*token of Ada/.test(phone.stored()));
  app.dispatch(authAction.deauth('everything'));
  await settle();
  expect(phone.stored()).not.toMatch(/Ada/);
  expect(JSON.stringify(app.getState())).not.toMatch(/Ada/);

  fillState(app, 'Bo');
  await app.close();
  const next = await phone.startApp();
  expect(next.getState().setup.settings.move_in_checklist_contact).toBe('contact of Bo');
  expect(next.getState().profile.email).toBe('Bo@example.com');
});

test('“Log out” holds on a full phone, too', async () => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  await first.close();

  const second = await phone.startApp();
  const full = [phone.plain, phone.secure].map((storage) =>
    jest.spyOn(storage, 'set').mockImplementation(() => {
      throw new Error('The disk is full');
    }),
  );
  second.dispatch(authAction.deauth('everything'));
  await settle();
  full.forEach((spy) => spy.mockRestore());
  expect(authSelector.getIsAuth((await phone.startApp()).getState())).toBe(false);
});

test('partners and the phone itself forget who signs out, and nobody who never was here', async () => {
  const setUserId = jest.fn();
  const login = jest.fn();
  const forgetNotifications = jest.fn(() => Promise.reject(new Error('no notifications')));
  const removeCopies = jest.fn(async () => undefined);
  jest.doMock('@core/platform/firebase', () => ({ firebaseAnalytics: { setUserId } }));
  jest.doMock('@core/platform/clevertap', () => ({ cleverTapClient: { login } }));
  jest.doMock('@core/platform/push', () => ({ push: { forgetNotifications } }));
  jest.doMock('@core/platform/pickedFiles', () => ({
    pickedFiles: { removeCopies, keepOnly: async () => undefined },
  }));

  const app = await phone.startApp();
  await settle();
  expect(login).not.toHaveBeenCalled();
  signIn(app, 'Ada');
  removeCopies.mockClear();
  app.dispatch(authAction.deauth());
  await settle();
  expect(setUserId.mock.calls.slice(-2)).toEqual([['id of Ada'], [null]]);
  expect(login.mock.calls).toEqual([
    [expect.objectContaining({ Name: 'Ada' })],
    [{ Identity: expect.any(String) }],
  ]);
  expect(forgetNotifications).toHaveBeenCalled();
  expect(removeCopies).toHaveBeenCalledTimes(1);
});

test('a late answer for the resident before changes nothing', async () => {
  let answerAda = () => {};
  answer = ({ headers }) =>
    headers.authorization === 'Bearer token of Ada'
      ? new Promise((resolve) => {
          answerAda = () => resolve({ body: { move_in_checklist_contact: 'contact of Ada' } });
        })
      : { body: { move_in_checklist_contact: 'contact of Bo' } };

  const app = await phone.startApp();
  signIn(app, 'Ada');
  app.dispatch(setupAction.setup());
  await until(() => phone.server.received.length === 1);
  app.dispatch(authAction.deauth());
  signIn(app, 'Bo');
  app.dispatch(setupAction.setup());
  await until(() => setupSelector.getIsSetupCompleted(app.getState()));
  answerAda();
  await settle();
  expect(setupSelector.getSettings(app.getState()).move_in_checklist_contact).toBe('contact of Bo');
});
