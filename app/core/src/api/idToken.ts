import { jwtDecode } from 'jwt-decode';
import { IdTokenProfile } from './types';

/** The claims of an id token. Fails when the text is none, or claims nothing. */
export function decodeIdToken(idToken: string): IdTokenProfile {
  const profile = IdTokenProfile(jwtDecode(idToken));
  if (!profile || Object.keys(profile).length === 0) throw new Error('invalid profile');
  return profile;
}
