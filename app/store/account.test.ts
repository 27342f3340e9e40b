import type { Answer, Received } from '@core/api/testServer';
import { appstateAction } from './appstate/actions';
import { authAction } from './authorization/actions';
import { authSelector } from './authorization/selectors';
import { linkedAccountsAction } from './linkedAccounts/actions';
import { paymentReminderAction } from './paymentReminder/actions';
import { profileAction } from './profile/actions';
import { termsAndConditionsAction } from './termsAndConditions/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { userProfilesAction } from './userProfiles/actions';

type Reply = (request: Received) => Answer | Promise<Answer>;

async function startSignedIn(reply: Reply) {
  const phone = await createTestPhone(reply);
  const app = await phone.startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  return { app, received: phone.server.received };
}

const terms = (signed?: boolean) => ({
  latest_terms: { id: 7, body: 'https://example.test' },
  has_signed_latest_terms: signed,
});

test('new terms ask for consent, until that is given here or elsewhere', async () => {
  const answers: Answer[] = [
    { body: terms(false) },
    { status: 500 },
    { body: terms(false) },
    { body: terms(true) },
    { body: terms(false) },
    { body: {} },
  ];
  const { app, received } = await startSignedIn(() => answers.shift());
  const isSheetUp = () => app.getState().termsAndConditions.bottomSheet.isVisible;

  app.dispatch(termsAndConditionsAction.fetchTermsAndConditions());
  await until(isSheetUp);
  app.dispatch(termsAndConditionsAction.acceptTermsAndConditions(7));
  await until(() => app.messages.length === 1);
  expect(app.messages[0]).toMatch(/^Unable to accept terms and conditions\. Error: /);
  expect(isSheetUp()).toBe(true);

  app.dispatch(termsAndConditionsAction.fetchTermsAndConditions());
  await until(() => !isSheetUp());

  app.dispatch(termsAndConditionsAction.fetchTermsAndConditions());
  await until(isSheetUp);
  app.dispatch(termsAndConditionsAction.acceptTermsAndConditions(7));
  await until(() => !isSheetUp());
  expect(received.at(-1)).toMatchObject({ method: 'POST', url: '/terms-and-conditions/accept/7' });
});

test('the terms of a partner neither ask for consent nor keep the app waiting', async () => {
  const { app, received } = await startSignedIn(() => ({ body: terms(false) }));
  app.dispatch(termsAndConditionsAction.fetchTermsAndConditions({ tncType: 'level_credit' }));
  expect(app.getState().isFetching.termsAndConditions).toBeFalsy();
  await until(() => !!app.getState().termsAndConditions.data.level_credit);
  expect(app.getState().termsAndConditions.bottomSheet.isVisible).toBe(false);
  expect(received[0]?.url).toContain('type=level_credit');
});

test('what arrives after a sign-out stays out', async () => {
  const arrive: (() => void)[] = [];
  const answer = {
    name: 'Ada',
    linked_accounts: [{ user_id: 1 }],
    data: {
      getPaymentReminder: { email: 'ada@example.com' },
    },
  };
  const { app } = await startSignedIn(
    () => new Promise((resolve) => arrive.push(() => resolve({ body: answer }))),
  );
  const fetches = [
    profileAction.fetchProfile(),
    linkedAccountsAction.fetchLinkedAccounts(),
    paymentReminderAction.fetchPaymentReminder(),
    userProfilesAction.fetchUserProfile(5),
  ];
  fetches.forEach(app.dispatch);
  await until(() => arrive.length === fetches.length);
  app.dispatch(authAction.deauth());
  const before = app.getState();
  arrive.forEach((resolve) => resolve());
  await new Promise((arrived) => setTimeout(arrived, 50));
  expect(app.getState()).toEqual(before);
});

test('until the user record has come, the payments service is asked for the signed-in user', async () => {
  const { app, received } = await startSignedIn(({ body }) => {
    const resident = { contactEmail: 'new@example.com' };
    const data = body.includes('mutation')
      ? { updateResident: { resident } }
      : { getResident: { userId: 3 } };
    return { body: { data } };
  });
  const home = { address: '1 Elm', address2: '', city: 'Austin', state: 'TX', postalCode: '78701' };
  const { fetchResident, updateResident } = await import('./resident/workers');
  await app.run(fetchResident);
  expect(app.getState().resident.userId).toBe(3);
  await app.run(updateResident, { email: 'new@example.com', ...home });
  expect(app.getState().resident.contactEmail).toBe('new@example.com');
  expect(received.map(({ body }) => JSON.parse(body).variables)).toEqual([
    { residentUuId: 'id of Ada' },
    { input: { id: 'id of Ada', patch: { contactEmail: 'new@example.com', homeAddress: home } } },
  ]);
});

test('an account that can’t be closed stays, and the resident in it', async () => {
  const { app, received } = await startSignedIn(({ url }) =>
    url === '/payments'
      ? { body: { errors: [{ message: 'A payment is pending' }] } }
      : { body: { token: 'once' } },
  );
  const accounts = [{ user_id: 'id of Ada', is_parent_account: true }, { user_id: 9 }];
  app.dispatch(linkedAccountsAction.fetchLinkedAccountsSuccess({ linked_accounts: accounts }));
  app.dispatch(profileAction.closeMyAccount());
  expect(app.getState().loading.overlayLoading).toBe(true);
  await until(() => app.messages.length === 1);
  expect(app.messages).toEqual(['Something went wrong. Error: A payment is pending']);
  expect(received.map(({ url }) => url)).toEqual(['/resident/linked-accounts/log-as', '/payments', '/ping']);
  expect(app.getState()).toMatchObject({
    authorization: { isAuth: true },
    loading: { overlayLoading: false },
  });
});

test('a change of the account counts when only its answer got lost', async () => {
  const user = {
    user_metadata: { bio: '' },
    login: 'ada',
    email: 'ada@example.com',
    phone_number: '+15125550101',
  };
  const reminder = { email: 'ada@example.com', remindersEnabled: true };
  const { app } = await startSignedIn(({ method, url, body }) => {
    if (method === 'PUT' || body.includes('mutation')) return { status: 502 }; // saved, but the answer got lost
    return url === '/payments'
      ? { body: { data: { getPaymentReminder: { ...reminder, remindersEnabled: false } } } }
      : { body: { ...user, user_metadata: { bio: 'Bakes.' }, user_id: 3 } };
  });
  app.dispatch(paymentReminderAction.fetchPaymentReminderSuccess(reminder));
  app.dispatch(paymentReminderAction.updatePaymentReminder({ ...reminder, remindersEnabled: false }));
  const info = { bio: 'Bakes.', userLogin: 'ada', email: 'ada@example.com', phoneNumber: '(512) 555-0101' };
  app.dispatch(profileAction.updateUserInfo(info));
  await until(() => app.getState().profile.user_id === 3);
  await until(() => app.getState().paymentReminder?.remindersEnabled === false);
  expect(app.messages).toEqual([]);

  app.dispatch(profileAction.updateUserInfo({ ...info, bio: 'Bakes on Sundays.' }));
  await until(() => app.messages.length === 1);
  expect(app.messages[0]).toMatch(/^Unable to update information/);
});

test('what the resident left alone goes out as another device has changed it', async () => {
  const { app, received } = await startSignedIn(() => ({
    body: {
      user_metadata: { bio: 'Bakes.' },
      login: 'ada',
      email: 'new@example.com',
      phone_number: '5125550199',
    },
  }));
  app.dispatch(profileAction.fetchProfileSuccess({ email: 'old@example.com', phone_number: '5125550101' }));
  app.dispatch(profileAction.updateUserInfo({ bio: 'Bakes on Sundays.' }));
  await until(() => received.some(({ method }) => method === 'PUT'));
  expect(JSON.parse(received.find(({ method }) => method === 'PUT')?.body ?? '')).toEqual({
    user_metadata: { bio: 'Bakes on Sundays.' },
    login: 'ada',
    email: 'new@example.com',
    phone_number: '5125550199',
  });
});

test('a new name is shown at once; what the server makes of it counts', async () => {
  const answers: Answer[] = [{ status: 422 }, { body: { name: 'Ada King', email: '' } }];
  const { app, received } = await startSignedIn(() => answers.shift());
  const getName = () => authSelector.getUserName(app.getState());
  app.dispatch(authAction.updateUser({ name: 'ada king', email: 'Ada@example.com', phone_number: '' }));
  expect(getName()).toBe('ada king');
  await until(() => getName() === 'Ada');
  expect(app.messages).toEqual([expect.stringMatching(/^Unable to update profile\. Error: /)]);

  app.dispatch(authAction.updateUser({ name: 'ada king' }));
  await until(() => getName() === 'Ada King');
  expect(received.map(({ url, body }) => [url, body])).toEqual(
    Array(2).fill(['/users/id%20of%20Ada', '{"name":"ada king"}']),
  );
});

test('a closed account is left, also when the linked one can’t be entered', async () => {
  const { app } = await startSignedIn(({ url }) =>
    url === '/login' ? undefined : { body: { token: 'once', data: { deleteResident: {} } } },
  );
  const accounts = [{ user_id: 'id of Ada', is_parent_account: true }, { user_id: 9 }];
  app.dispatch(linkedAccountsAction.fetchLinkedAccountsSuccess({ linked_accounts: accounts }));
  app.dispatch(profileAction.closeMyAccount());
  await until(() => !app.getState().authorization.isAuth);
  expect(app.getState().loading.overlayLoading).toBe(false);
});

test('CleverTap knows who has signed in, first by the id token and then by their record', async () => {
  const cleverTapClient = { login: jest.fn(), updateProfile: jest.fn() };
  jest.doMock('@core/platform/clevertap', () => ({ cleverTapClient }));
  const { app } = await startSignedIn(() => ({ body: {} }));
  const ada = { Name: 'Ada', Email: 'Ada@example.com', flexPayStatus: '' };
  expect(cleverTapClient.login.mock.calls).toEqual([[expect.objectContaining(ada)]]);
  app.dispatch(profileAction.fetchProfileSuccess({ name: 'Ada Lovelace' }));
  app.dispatch(appstateAction.onFirstRun());
  expect(cleverTapClient.updateProfile.mock.calls).toEqual([
    [expect.objectContaining({ ...ada, Name: 'Ada Lovelace' })],
  ]);
});
