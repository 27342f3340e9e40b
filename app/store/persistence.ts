import { config } from '@core/config';
import { doorCodeStorage } from '@core/platform/doorCodeStorage';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import type { PersistConfig } from '@core/store/withPersist';
import { restorePhotos } from '@/property/state/inspection/restorePhotos';
import { withoutUnsent } from '@/social/chat/state/messages';
import { withoutRequests } from '@/smart/state/devices/requests';
import { withoutWaiting } from '@/smart/state/lockCodes/codes';
import type { RootState } from './state';
import { completeWithTokens } from './tokens';

// What outlives the app's process. An entry that isn't kept here starts afresh, as everything must that says that
// something is under way: after a restart nobody would take it back.

export const appPersistConfig: PersistConfig<RootState> = {
  key: config.APP_STORAGE || 'tolva',
  storage,
  keep: [
    'resident',
    'termsAndConditions',
    'paymentReminder',
    'payments',
    'linkedAccounts',
    'propertyInfo',
    'authorization',
    'users',
    'unit',
    'profile',
  ],
  leaveOut: {
    resident: ['isUpdatingResident'],
    termsAndConditions: ['bottomSheet'],
    payments: ['isCreatingMethod', 'isRefreshing', 'hasStarted', 'hasFailed', 'edits'],
    unit: ['edits'],
    authorization: ['token', 'refreshToken', 'sendbirdToken', 'paymentTokenInfo'],
  },
  version: 0,
  restore: async (stored, version) => completeWithTokens(version < 0 ? { ...stored, profile: {} } : stored),
};

export const setupPersistConfig: PersistConfig<RootState['setup']> = {
  key: 'setup',
  storage,
  keep: ['settings'],
};

export const chatPersistConfig: PersistConfig<RootState['chat']> = {
  key: 'chat',
  storage,
  keep: ['channels', 'messages', 'history', 'users', 'preferences'],
  restore: async ({ messages = {}, ...stored }) => ({ ...stored, messages: withoutUnsent(messages) }),
  throttle: 2000, // writing thousands of messages takes a while, and the latest ones can be fetched again
};

export const inspectionPersistConfig: PersistConfig<RootState['inspection']> = {
  key: 'inspection',
  storage,
  keep: ['rooms', 'known', 'isUnsure', 'unitId'],
  leaveOut: { rooms: ['base64'], known: ['base64'] },
  restore: async ({ rooms, ...stored }) => ({ ...stored, rooms: rooms && (await restorePhotos(rooms)) }),
  throttle: 1000, // a comment is changed with each letter
};

type Smart = RootState['smart'];

export const investigatorPersistConfig: PersistConfig<Smart['investigator']> = {
  key: 'investigator',
  storage,
  keep: ['hub'],
};

export const devicesPersistConfig: PersistConfig<Smart['devices']> = {
  key: 'devices',
  storage,
  keep: ['byId', 'allIds'],
  restore: async ({ byId = {}, ...stored }) => ({ ...stored, byId: withoutRequests(byId) }),
  throttle: 1000, // a press shows before everything is written down
};

export const lockCodesPersistConfig: PersistConfig<Smart['devices']['lockCodes']> = {
  key: 'lockCodes',
  storage: doorCodeStorage,
  keep: ['permissions', 'codes'],
  restore: async ({ codes = {}, ...stored }) => ({ ...stored, codes: withoutWaiting(codes) }),
};
