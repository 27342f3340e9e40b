import type { Answer, Received } from '@core/api/testServer';
import { authAction } from './authorization/actions';
import { authSelector } from './authorization/selectors';
import { paymentReminderAction } from './paymentReminder/actions';
import { profileAction } from './profile/actions';
import { residentAction } from './resident/actions';
import { setupAction } from './setup/actions';
import { setupSelector } from './setup/selectors';
import { termsAndConditionsAction } from './termsAndConditions/actions';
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
}

test('a restart comes back signed in, with everything that was under way at rest', async () => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  first.dispatch(residentAction.setUpdatingResident(true));
  first.dispatch(termsAndConditionsAction.showTermsAndConditionsBottomSheet());
  first.dispatch(termsAndConditionsAction.acceptTermsAndConditionsStart());
  await first.close();
  expect(JSON.stringify([...phone.plain])).not.toMatch(/(token|refresh|chat|pay) of Ada/);

  const second = await phone.startApp();
  const state = second.getState();
  expect(state.authorization).toEqual(first.getState().authorization);
  expect(state.profile.email).toBe('Ada@example.com');
  expect(state.setup).toMatchObject({ completed: false, settings: { chat: true } });
  expect(state.resident.isUpdatingResident).toBeFalsy();
  expect(state.termsAndConditions.bottomSheet.isVisible).toBe(false);
  expect(state.isUpdating).toEqual({});
});

test.each<[string, (phone: Phone) => void]>([
  ['without tokens', ({ secure }) => secure.clear()],
  [
    'with the tokens of somebody else',
    ({ secure }) => secure.set('tokens', JSON.stringify({ id: 'id of Bo', token: 'token of Bo' })),
  ],
])('a sign-in %s is none, and leaves nothing', async (_, damage) => {
  const first = await phone.startApp();
  fillState(first, 'Ada');
  await first.close();
  damage(phone);

  const second = await phone.startApp();
  expect(authSelector.getIsAuth(second.getState())).toBe(false);
  await second.close();
  expect(phone.stored()).not.toMatch(/Ada|Bo/);
});

test('after the sign-out nothing of the resident is left, and the next one is stored as usual', async () => {
  const app = await phone.startApp();
  fillState(app, 'Ada');
  await until(() => /contact of Ada.*token of Ada/.test(phone.stored()));
  app.dispatch(authAction.deauth());
  await new Promise((written) => setTimeout(written, 0));
  expect(phone.stored()).not.toMatch(/Ada/);
  expect(JSON.stringify(app.getState())).not.toMatch(/Ada/);

  fillState(app, 'Bo');
  await app.close();
  const next = await phone.startApp();
  expect(next.getState().setup.settings.move_in_checklist_contact).toBe('contact of Bo');
  expect(next.getState().profile.email).toBe('Bo@example.com');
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
  await new Promise((arrived) => setTimeout(arrived, 50));
  expect(setupSelector.getSettings(app.getState()).move_in_checklist_contact).toBe('contact of Bo');
});
