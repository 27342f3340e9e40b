import type { Id, LinkedAccount, MobileSettings } from '@core/api/types';
import { authAction } from './authorization/actions';
import { authSelector } from './authorization/selectors';
import { linkedAccountsAction } from './linkedAccounts/actions';
import { linkedAccountsSelector } from './linkedAccounts/selectors';
import { profileAction } from './profile/actions';
import { profileSelector } from './profile/selectors';
import type { AppAction, RootState } from './state';
import { rootReducer } from '@/root/rootReducer';
import { setupAction } from './setup/actions';
import { setupSelector } from './setup/selectors';
import { termsAndConditionsAction } from './termsAndConditions/actions';
import { termsAndConditionsSelector } from './termsAndConditions/selectors';

const after = (...actions: AppAction[]): RootState =>
  actions.reduce((state, action) => rootReducer(state, action), rootReducer(undefined, authAction.deauth()));

const signIn = (id: Id, info = {}) =>
  authAction.saveAuth({}, { id, id_token: 't', refresh_token: 'r', ...info });

const parent: LinkedAccount = { user_id: 1, is_parent_account: true };
const second: LinkedAccount = { user_id: 2 };
const third: LinkedAccount = { user_id: 3 };

test.each<[string, Id, LinkedAccount[], LinkedAccount | null]>([
  ['the first other one after the parent', 1, [parent, second, third], second],
  ['the parent after any other', '3', [second, third, parent], parent],
  ['none when there is no other', 1, [parent], null],
  ['none without a parent', 2, [second, third], null],
])('the next linked account: %s', (_, userId, linked_accounts, next) => {
  const state = after(signIn(userId), linkedAccountsAction.fetchLinkedAccountsSuccess({ linked_accounts }));
  expect(linkedAccountsSelector.getNextLinkedAccountToLogAs(state)).toEqual(next);
});

test.each<[MobileSettings, boolean]>([
  [{ experience: 'payment_only', payment: true }, true],
  [{ experience: 'payment_only' }, false],
  [{ experience: 'full_resident', payment: true }, false],
  [{ experience: 'full_resident', payment: true, native_payment: true }, true],
  [{ payment: true, native_payment: true }, false],
])('payments in the app with %j: %s', (settings, inApp) => {
  expect(setupSelector.isPayment2_0(after(setupAction.setupSuccess(settings)))).toBe(inApp);
});

test("a property's look needs all of its colours and the logo, of the last sign-in", () => {
  const colours = {
    primary_color: '#111',
    accent_color: '#222',
    cool_color: '#333',
    heat_color: '#444',
    error_color: '#555',
  };
  const whole = signIn(1, { ...colours, logo_file_url: 'logo' });
  expect(authSelector.getWhiteLabelConfigs(after(whole))).toMatchObject({
    heatColor: '#444',
    logoUrl: 'logo',
  });
  expect(authSelector.getWhiteLabelConfigs(after(whole, signIn(1, colours)))).toBeNull();
});

test('a lease is shown with its calendar days, whatever the time of day says', () => {
  const lease = { lease_start_date: '2021-03-01', lease_end_date: '2022-02-28T00:00:00Z' };
  const state = after(profileAction.fetchProfileSuccess(lease));
  expect(profileSelector.getLeaseData(state).map(({ value }) => value)).toEqual(['03-01-2021', '02-28-2022']);
});

test('terms are kept by type, and only the resident terms when none is named', () => {
  const levelCredit = {
    tncType: 'level_credit' as const,
    latest_terms: { id: 4, body: 'link' },
    has_signed_latest_terms: false,
  };
  const state = after(termsAndConditionsAction.fetchTermsAndConditionsSuccess(levelCredit));
  expect(termsAndConditionsSelector.getLCLink(state)).toBe('link');
  expect(termsAndConditionsSelector.getHasAcceptedTerms(state, 'level_credit')).toBe(false);
  expect(termsAndConditionsSelector.getHasAcceptedTerms(state)).toBe(true);
});

test('every selector gives the same instance for the same state', () => {
  const families = {
    ...authSelector,
    ...profileSelector,
    ...setupSelector,
    ...termsAndConditionsSelector,
    ...linkedAccountsSelector,
  };
  for (const state of [after(), after(signIn(1))])
    for (const select of Object.values(families))
      expect(select(state)).toBe(select({ ...state, modal: { isVisible: true } }));
});
