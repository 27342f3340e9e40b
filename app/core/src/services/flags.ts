import { loadFlags, type FlagUser, type ReadFlag } from '../platform/flagService';

let loaded: { user: string; read: Promise<ReadFlag> } | undefined;

/**
 * Loads the flags of a user. Calls for the same user share one request, and after a failure the next call tries again.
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
