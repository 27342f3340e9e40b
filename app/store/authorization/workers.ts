import { takeLatest, type WorkerGroup } from '../effects';
import { resetPass } from './resetPass';
import { loginAs, loginEmail, loginSocial, loginWithInfo, loginWithSSO } from './signIn';
import { signUp, signUpSocial, startSignUpWithForm, validateSignUpLink } from './signUp';
import { checkToken, refreshToken } from './tokens';
import { updateUser } from './updateUser';

export const authWorkerGroup: WorkerGroup = {
  defaultWatchers: [
    takeLatest('LOGIN_WITH_INFO', loginWithInfo),
    takeLatest('LOGIN_EMAIL', loginEmail),
    takeLatest('LOGIN_SOCIAL', loginSocial),
    takeLatest('LOGIN_SSO', loginWithSSO, { outlivesSignOut: true }),
    takeLatest('LOGIN_AS', loginAs),
    takeLatest('REFRESH_TOKEN', refreshToken),
    takeLatest('UPDATE_USER', updateUser),
    takeLatest('VALIDATE_SIGN_UP_LINK', validateSignUpLink),
    takeLatest('START_SIGN_UP_WITH_FORM', startSignUpWithForm),
    takeLatest('SIGN_UP_SOCIAL', signUpSocial),
    takeLatest('SIGN_UP', signUp),
    takeLatest('RESET_PASS', resetPass),
    takeLatest('ON_BACK_TO_FOREGROUND', checkToken),
    takeLatest('ON_INTERNET_RECONNECTED', checkToken),
  ],
};
