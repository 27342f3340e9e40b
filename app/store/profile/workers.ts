import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import { leaveClosedAccount } from '../authorization/leaveClosedAccount';
import { switchAccount } from '../authorization/signIn';
import { authSelector } from '../authorization/selectors';
import { carryOut } from '../carryOut';
import { type ActionOf, call, put, select, takeLatest, takeLeading, type WorkerGroup } from '../effects';
import { linkedAccountsSelector } from '../linkedAccounts/selectors';
import { underOverlay } from '../loading/workers';
import { messageAction } from '../message/actions';
import { profileAction } from './actions';

const log = createLoggerWithTag('Profile');

function* fetchProfile() {
  const userId = yield* select(authSelector.getUserId);
  yield* carryOut(profileAction, 'fetchProfile', () => call(api.getUser, userId));
}

function* saveUser({ image, bio, userLogin, email, phoneNumber }: ActionOf<'UPDATE_USER_INFO'>) {
  const userId = yield* select(authSelector.getUserId);
  if (image) yield* call(api.uploadAvatar, userId, image);
  const user = { user_metadata: { bio }, login: userLogin, email, phone_number: phoneNumber };
  yield* call(api.updateUser, userId, user);
}

function* updateUserInfo(action: ActionOf<'UPDATE_USER_INFO'>) {
  try {
    yield* underOverlay(() => saveUser(action));
    yield* put(profileAction.fetchProfile());
    // The resident may have left the editor already, by the phone's or the browser's "back".
    if (navigation.getCurrentScreen()?.name === 'ProfileEditor') yield* call(navigation.goBack);
  } catch (error) {
    yield* put(messageAction.showMessage(appMessages.failedToUpdateUserInfo(error)));
    log('Failed to update user info.', error);
  }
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
  // Must be requested first: a deleted resident isn't allowed to.
  const ssoToken = nextAccount ? yield* call(getSSOToken, nextAccount.user_id) : undefined;
  yield* call(api.deleteResident);
  return ssoToken;
}

/** Leaves the deleted account: for the linked one, or for the sign-in screen when that fails. */
function* leaveFor(ssoToken: string | undefined) {
  try {
    if (ssoToken) return yield* call(switchAccount, ssoToken);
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
    yield* put(messageAction.showMessage(appMessages.genericErrorMsg(error)));
    log('Error while trying to close account.', error);
  }
}

export const profileWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_PROFILE', fetchProfile),
    takeLeading('UPDATE_USER_INFO', updateUserInfo),
    takeLeading('CLOSE_MY_ACCOUNT', closeMyAccount, { outlivesSignOut: true }),
  ],
  workers: { fetchProfile, updateUserInfo, getSSOToken, closeMyAccount },
};
