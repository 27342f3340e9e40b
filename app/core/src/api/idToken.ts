import { jwtDecode } from 'jwt-decode';
import { IdTokenProfile } from './types';

/** Returns the claims of an id token. Throws if the text isn't an id token or has no claims. */
export function decodeIdToken(idToken: string): IdTokenProfile {
  const profile = IdTokenProfile(jwtDecode(idToken));
  if (!profile || Object.keys(profile).length === 0) throw new Error('invalid profile');
  return profile;
}
