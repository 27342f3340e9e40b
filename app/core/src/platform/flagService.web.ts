import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import type { FlagUser, ReadFlag } from './flagService';

/** The local services take the user and answer with a record of all flags. */
export async function loadFlags(user: FlagUser): Promise<ReadFlag> {
  if (!localOrigin) return (_flag, fallback) => fallback;
  const headers = { 'content-type': 'application/json' };
  const reply = await fetch(localOrigin + servicePaths.flags, {
    method: 'POST',
    headers,
    body: JSON.stringify(user),
  });
  if (!reply.ok) throw new Error(`The flags were refused: ${reply.status}`);
  const flags: Record<string, string | undefined> = await reply.json();
  return (flag, fallback) => flags[flag] ?? fallback;
}
