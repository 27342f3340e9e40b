import type { SagaIterator } from 'redux-saga';
import { api, isUncertain } from '@core/api';
import type { Id } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { misc } from '@core/utils/misc';
import { appMessages } from '@/vocabulary/appMessages';
import { leaveClosedAccount } from '../authorization/leaveClosedAccount';
import { replaceSignIn } from '../authorization/signIn';
import { checkToken } from '../authorization/tokens';
import { authSelector } from '../authorization/selectors';
import { carryOut } from '../carryOut';
import { edit } from '../edits/edit';
import { type ActionOf, call, put, select, takeLatest, takeLeading, type WorkerGroup } from '../effects';
import { linkedAccountsSelector } from '../linkedAccounts/selectors';
import { changeUnderOverlay, underCancelableOverlay, underOverlay } from '../loading/workers';
import { answer } from '../message/answer';
import { profileAction, type UserInfo } from './actions';
import { profileSelector } from './selectors';

const log = createLoggerWithTag('Profile');

function* readProfile() {
  return yield* call(api.getUser, yield* select(authSelector.getUserId));
}

function* fetchProfile() {
  yield* carryOut(profileAction, 'fetchProfile', readProfile);
}

function* readUserInfo(): SagaIterator<UserInfo> {
  const { user_metadata, login = '', email = '', phone_number } = yield* call(readProfile);
  const phoneNumber = misc.removeCountryCode(phone_number) ?? '';
  return { bio: user_metadata?.bio ?? '', userLogin: login, email, phoneNumber };
}

function* saveUser({ image, bio, userLogin, email, phoneNumber }: UserInfo) {
  const userId = yield* select(authSelector.getUserId);
  if (image) yield* call(api.uploadAvatar, userId, image);
  const user = { user_metadata: { bio }, login: userLogin, email, phone_number: phoneNumber };
  yield* call(api.updateUser, userId, user);
}

/** Numbers are stored with or without the country's code and punctuation. */
const lastDigits = (phone = '') => phone.replace(/\D/g, '').slice(-10);

/** Whether the server has everything that was sent. */
function* isUserSaved({ image, ...sent }: UserInfo) {
  const before = yield* select(profileSelector.getUserProfilePicUrl);
  const { user_metadata, login = '', email = '', phone_number, picture } = yield* call(readProfile);
  return (
    (!image || picture !== before) &&
    (user_metadata?.bio ?? '') === sent.bio &&
    login === sent.userLogin &&
    email === sent.email &&
    lastDigits(phone_number) === lastDigits(sent.phoneNumber)
  );
}

function* updateUserInfo({ changed }: ActionOf<'UPDATE_USER_INFO'>) {
  const explain = appMessages.failedToUpdateUserInfo;
  let stored: UserInfo | undefined;
  try {
    stored = yield* underCancelableOverlay(readUserInfo);
  } catch (error) {
    yield* answer(explain(error));
  }
  if (!stored) return;
  // Fields that the resident didn't edit are sent as the server has them now: another device may have changed them.
  const user = { ...stored, ...changed };
  const [ask, verify] = [() => saveUser(user), () => isUserSaved(user)];
  const isSaved = yield* changeUnderOverlay(function* () {
    const isDone = yield* edit(undefined, { thing: 'profile', ask, verify, explain });
    if (isDone) yield* put(profileAction.fetchProfile());
    return isDone;
  });
  // A tapped notification may have opened another screen meanwhile.
  if (isSaved && navigation.getCurrentScreen()?.name === 'ProfileEditor') yield* call(navigation.goBack);
}

/** A one-time token that signs in as the linked user. Without it the caller signs out instead. */
function* getSSOToken(userId: Id) {
  try {
    return (yield* call(api.loginAs, userId)).token;
  } catch (error) {
    log('Error while trying to request sso token to log as.', error);
  }
}

function* deleteAccount() {
  const nextAccount = yield* select(linkedAccountsSelector.getNextLinkedAccountToLogAs);
  // Must be requested first, since the server refuses it to a deleted resident.
  const ssoToken = nextAccount ? yield* call(getSSOToken, nextAccount.user_id) : undefined;
  try {
    yield* call(api.deleteResident);
  } catch (error) {
    if (!isUncertain(error) || !(yield* call(isClosed))) throw error;
  }
  return ssoToken;
}

/**
 * Finds out whether the account was closed although the answer got lost. If so, the server refuses the tokens, which
 * signs the resident out.
 */
function* isClosed() {
  const dropNotice = navigation.navigateAfterSignOut('AccountClosed');
  yield* call(checkToken);
  const isOpen = yield* select(authSelector.getIsAuth);
  if (isOpen) dropNotice();
  return !isOpen;
}

/** Switches from the deleted account to the linked one, or to the sign-in screen if that isn't possible. */
function* leaveFor(ssoToken: string | undefined) {
  try {
    if (ssoToken) {
      const info = yield* call(api.loginToken, ssoToken);
      return yield* call(() => replaceSignIn(info, 'account'));
    }
  } catch (error) {
    log('Error while trying to log as the linked user.', error);
  }
  yield* call(leaveClosedAccount);
}

function* closeMyAccount() {
  try {
    yield* underOverlay(function* () {
      yield* call(leaveFor, yield* call(deleteAccount));
    });
  } catch (error) {
    yield* answer(appMessages.genericErrorMsg(error));
    log('Error while trying to close account.', error);
  }
}

export const profileWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest(['FETCH_PROFILE', 'ON_NEWS'], fetchProfile),
    takeLeading('UPDATE_USER_INFO', updateUserInfo),
    takeLeading('CLOSE_MY_ACCOUNT', closeMyAccount, { outlivesSignOut: true }),
  ],
  workers: { fetchProfile, updateUserInfo, getSSOToken, closeMyAccount },
};
