import { loadFlags, type FlagUser, type ReadFlag } from '../platform/flagService';

let loaded: { user: string; read: Promise<ReadFlag> } | undefined;

/**
 * Prepares the flags of the signed-in user. Everyone who asks for the same user shares one preparation; another user
 * makes a new one, and so does the next question after a failure.
 */
export function configureLD(user: FlagUser): Promise<ReadFlag> {
  const id = JSON.stringify(user);
  if (loaded?.user === id) return loaded.read;
  const next = { user: id, read: loadFlags(user) };
  loaded = next;
  next.read.catch(() => {
    if (loaded === next) loaded = undefined;
  });
  return next.read;
}

export async function getFlag(user: FlagUser, flag: string, fallback: string): Promise<string> {
  const read = await configureLD(user);
  return read(flag, fallback);
}
