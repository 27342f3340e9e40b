import { openAuthSessionAsync } from 'expo-web-browser';
import { partner } from '../api/address';
import { get } from '../api/http';
import { anything, mapOf } from '../api/schema';
import type { LoginProvider } from '../api/types';
import { config } from '../config';
import { id } from '../utils/id';
import { os } from './os';

function configured(value: string): string {
  if (!value) throw new Error('This build has no key of the provider');
  return value;
}

async function googleLogin(): Promise<object> {
  const webClientId = configured(config.GOOGLE_WEB_CLIENT_ID);
  const iosClientId = os === 'ios' ? configured(config.GOOGLE_IOS_CLIENT_ID) : undefined; // without it the app crashes
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    scopes: ['https://www.googleapis.com/auth/user.phonenumbers.read'],
    iosClientId,
    webClientId,
    offlineAccess: os === 'ios',
  });
  await GoogleSignin.hasPlayServices();
  await GoogleSignin.signOut(); // so that the resident is asked which account to use
  const { type, data } = await GoogleSignin.signIn();
  if (type === 'cancelled') throw new Error('google login was cancelled');
  return data;
}

async function appleLogin(): Promise<object> {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication');
  return signInAsync({ requestedScopes: [AppleAuthenticationScope.EMAIL] });
}

/** Opens Facebook's page in a browser. It returns to the app with an address that contains the token. */
async function facebookLogin(): Promise<object> {
  const appId = configured(config.FACEBOOK_APP_ID);
  const redirect = `fb${appId}://authorize`;
  const state = id.generateId();
  const question = new URLSearchParams({
    client_id: appId,
    redirect_uri: redirect,
    response_type: 'token',
    scope: 'public_profile,email',
    state,
  });
  const session = await openAuthSessionAsync(`https://www.facebook.com/dialog/oauth?${question}`, redirect);
  const answer = new URLSearchParams(session.type === 'success' ? session.url.split('#')[1] : '');
  const accessToken = answer.get('access_token');
  if (!accessToken || answer.get('state') !== state) throw new Error('fb login was cancelled');
  const person = await get(
    mapOf(anything),
    partner('https://graph.facebook.com/v2.5/me?fields=name,first_name,last_name,email,picture,id', {
      Authorization: `Bearer ${accessToken}`,
    }),
  );
  return { ...person, accessToken };
}

/** Lets the resident sign in with a provider. Resolves to what our server needs, and fails if the resident cancels. */
export const signInProviders: Record<LoginProvider, () => Promise<object>> = {
  google: googleLogin,
  apple: appleLogin,
  facebook: facebookLogin,
};
