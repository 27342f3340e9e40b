import { config } from '@core/config';
import { keyValueStorage } from '@core/platform/keyValueStorage';
import type { PersistConfig } from '@core/store/withPersist';
import { notStored, withFirstPageOfHistory } from '@/payments/state/reducer';
import { withChecklistOnly } from '@/property/state/reducer';
import type { RootState } from '@/store/state';
import { completeWithTokens } from './tokens';

/**
 * The record that holds most slices between two runs of the app. Large ones have records of their own, beside their
 * reducers. Whatever says that a request is under way is not stored: after a restart nothing would ever reset it.
 */
export const appPersistConfig: PersistConfig<RootState> = {
  key: config.APP_STORAGE || 'tolva',
  storage: keyValueStorage,
  keep: [
    'resident',
    'termsAndConditions',
    'paymentReminder',
    'payments',
    'linkedAccounts',
    'property',
    'propertyInfo',
    'authorization',
    'users',
    'unit',
    'profile',
  ],
  leaveOut: {
    termsAndConditions: ['bottomSheet'],
    payments: notStored,
    authorization: ['token', 'refreshToken', 'sendbirdToken', 'paymentTokenInfo'],
  },
  shorten: { payments: withFirstPageOfHistory, property: withChecklistOnly },
  version: 0,
  restore: async (stored, version) => completeWithTokens(version < 0 ? { ...stored, profile: {} } : stored),
};
