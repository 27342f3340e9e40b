import { api, isUncertain } from '@core/api';
import type { AuthInfo, SignUpForm } from '@core/api/types';
import { messages } from '@core/utils/messages';
import { navigation } from '@core/services/navigation';
import { appMessages } from '@/vocabulary/appMessages';
import type { AuthActionOf } from './actions';
import { call, delay, put } from '../effects';
import { underCancelableOverlay, underOverlay } from '../loading/workers';
import { answer } from '../message/answer';
import { modalAction } from '../modal/actions';
import { generateUserSocialData, loginToProvider } from './providers';
import { saveAuthInfo } from './tokens';

export function* validateSignUpLink({ data, screen }: AuthActionOf<'validateSignUpLink'>) {
  try {
    const isChecked = yield* underCancelableOverlay(function* () {
      yield* call(api.checkActivationToken, data.token);
      return true;
    });
    if (isChecked) navigation.navigate(screen, { linkData: data, isChecked });
    else navigation.navigate('Login');
  } catch (error) {
    navigation.navigate('Login');
    yield* answer(messages.genericErrorMsg(error));
  }
}

function* saveAuthAndShowWelcome(info: AuthInfo) {
  try {
    yield* call(saveAuthInfo, info);
    yield* put(modalAction.showModal({ main: 'Welcome!' }));
  } catch (error) {
    yield* answer(messages.failedToLogin(error));
  }
}

function* activate(request: () => Promise<AuthInfo>) {
  try {
    const info = yield* underCancelableOverlay(() => call(request));
    if (!info) return yield* answer(appMessages.accountMayBeReady, 'warning');
    yield* underOverlay(function* () {
      yield* call(saveAuthAndShowWelcome, info);
      yield* delay(200); // until the greeting covers the screen transition
    });
  } catch (error) {
    const failure = messages.genericErrorMsg(error);
    yield* answer(isUncertain(error) ? `${failure}\n\n${appMessages.accountMayBeReady}` : failure);
  }
}

/** By invitation: whether its account may exist, because a request succeeded or got no answer. */
const mayExist = new Map<string, Promise<boolean>>();

/** A sign-up link works once. If an earlier answer got lost, the account exists, and the password signs in. */
async function activateOrSignIn(token: string, form: SignUpForm) {
  const earlier = mayExist.get(token);
  const request = api.signUp(token, form);
  const isThere = request.then(
    () => true,
    (error: unknown) => isUncertain(error) || (earlier ?? false),
  );
  mayExist.set(token, isThere);
  try {
    return await request;
  } catch (error) {
    const { email, password } = form;
    if (!email || !(await isThere)) throw error;
    return api.loginEmail(email, password).catch(() => Promise.reject(error));
  }
}

export function* signUp({ token, data }: AuthActionOf<'signUp'>) {
  yield* call(activate, () => activateOrSignIn(token, data));
}

export function* signUpSocial({ provider, linkData }: AuthActionOf<'signUpSocial'>) {
  const socialData = yield* call(loginToProvider, provider);
  const data = socialData && generateUserSocialData({ socialData, linkData, provider });
  if (data) yield* call(activate, () => api.signUpSocial(linkData.token, data, provider));
}

export function* startSignUpWithForm({ provider, linkData }: AuthActionOf<'startSignUpWithForm'>) {
  if (!provider) return navigation.navigate('SignUpForm', { linkData });
  const socialData = yield* call(loginToProvider, provider);
  if (!socialData) return;
  const success = { main: 'Success!', sub: 'just a few more steps' };
  yield* put(modalAction.showModal(success, { autoHide: true, delay: 1600 }));
  yield* delay(800); // the form slides in behind the modal
  navigation.navigate('SignUpForm', { socialData, linkData, provider });
}
