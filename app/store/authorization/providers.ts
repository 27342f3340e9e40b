import type { LoginProvider, SignUpLink } from '@core/api/types';
import { signInProviders } from '@core/platform/signInProviders';
import { messages } from '@core/utils/messages';
import { call } from '../effects';
import { answer } from '../message/answer';

/** Signs in at the provider and returns its answer, or nothing after a failure or "Cancel". */
export function* loginToProvider(provider: LoginProvider) {
  try {
    return yield* call(signInProviders[provider]);
  } catch {
    yield* answer(messages.failedToConnect(provider));
  }
}

type SocialData = { socialData: object; linkData: SignUpLink; provider: LoginProvider };

const withoutEmpty = (fields: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

/** The provider's answer, overridden by what the property wrote into the sign-up link. */
export function generateUserSocialData({ socialData, linkData, provider }: SocialData): object | undefined {
  const { first_name, last_name, email, phone_number } = linkData;
  if (provider === 'facebook')
    return { ...socialData, ...withoutEmpty({ first_name, last_name, email, phone_number }) };
  if (provider === 'google') {
    const person = 'user' in socialData && typeof socialData.user === 'object' ? socialData.user : {};
    const known = withoutEmpty({ givenName: first_name, familyName: last_name, email, phone_number });
    return { ...socialData, ...person, ...known };
  }
  return undefined;
}
