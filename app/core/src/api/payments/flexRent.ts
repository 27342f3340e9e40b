import { config } from '@core/config';
import { addressesUnder } from '../address';
import { get, post } from '../http';
import { record, text } from '../schema';
import type { Id } from '../types';
import { BestEggStatus } from '../types/paymentData';

const flexRent = addressesUnder(() => config.BEST_EGG_HOST, {
  headers: { 'internal-api-key': config.BEST_EGG_INTERNAL_API_KEY },
});

/** The partner that lets residents pay their rent in parts. It knows them by the ids of our users. */
export const flexibleRent = {
  getBestEggStatus: (userId: Id | undefined) =>
    get(BestEggStatus, flexRent`/best-egg-resident-status/${userId}`),
  /** Returns a token that opens the partner's page for this resident once. */
  createBestEggToken: async (email: string, foreignResidentId: Id | undefined) =>
    (await post(record({ token: text }), flexRent`/best-egg-create-token`, { email, foreignResidentId }))
      .token,
};
