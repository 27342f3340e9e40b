import { takeEvery, takeLatest, takeLeading, type WorkerGroup } from '../effects';
import { resetPass } from './resetPass';
import { loginAs, loginEmail, loginSocial, loginWithInfo, loginWithSSO } from './signIn';
import { signUp, signUpSocial, startSignUpWithForm, validateSignUpLink } from './signUp';
import { forgetResident } from './signOut';
import { checkToken, refreshToken } from './tokens';
import { updateUser } from './updateUser';

export const authWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest('LOGIN_WITH_INFO', loginWithInfo),
    takeLeading('LOGIN_EMAIL', loginEmail),
    takeLeading('LOGIN_SOCIAL', loginSocial),
    takeLatest('LOGIN_SSO', loginWithSSO, { outlivesSignOut: true }),
    takeLeading('LOGIN_AS', loginAs, { outlivesSignOut: true }),
    takeLatest('REFRESH_TOKEN', refreshToken),
    takeEvery('UPDATE_USER', updateUser),
    takeLatest('VALIDATE_SIGN_UP_LINK', validateSignUpLink),
    takeLeading('START_SIGN_UP_WITH_FORM', startSignUpWithForm),
    takeLeading('SIGN_UP_SOCIAL', signUpSocial),
    takeLeading('SIGN_UP', signUp),
    takeLeading('RESET_PASS', resetPass),
    takeEvery('DEAUTH', forgetResident),
    takeLatest('ON_BACK_TO_FOREGROUND', checkToken),
    takeLatest('ON_INTERNET_RECONNECTED', checkToken),
  ],
};
