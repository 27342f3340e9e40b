import type { ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';
import type { Id } from '../api/types';
import { config } from '../config';

/** The user for whom the flags are decided. */
export type FlagUser =
  { anonymous: true } | { key?: Id; email: string; custom: Record<string, Id | undefined> };
export type ReadFlag = (flag: string, fallback: string) => string;

let client: ReactNativeLDClient | undefined;

/** Tells the service who is signed in. Returns the function that reads this user's flags. */
export async function loadFlags(user: FlagUser): Promise<ReadFlag> {
  if (!config.LAUNCHDARKLY_API_KEY) return (_flag, fallback) => fallback;
  const { ReactNativeLDClient, AutoEnvAttributes } = await import('@launchdarkly/react-native-client-sdk');
  const service = (client ??= new ReactNativeLDClient(
    config.LAUNCHDARKLY_API_KEY,
    AutoEnvAttributes.Disabled,
    {
      initialConnectionMode: 'polling',
    },
  ));
  await service.identify(
    'anonymous' in user
      ? { kind: 'user', anonymous: true }
      : { ...user.custom, kind: 'user', key: String(user.key ?? user.email), email: user.email },
  );
  return (flag, fallback) => service.stringVariation(flag, fallback);
}
