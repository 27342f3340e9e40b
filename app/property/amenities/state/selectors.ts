import { createSelector } from 'reselect';
import type { RootState } from '@/store/state';
import { mergeSettings } from './reducer';

type State = Pick<RootState, 'amenities'>;

export const amenitySelector = {
  /** The resident's pins and signed waivers, as he left them. */
  getSettings: createSelector([({ amenities }: State) => amenities], mergeSettings),
  isSettingsKnown: ({ amenities }: State) => amenities.saved !== undefined,
  /** Of the reservation that the form sent last. */
  getProgress:
    (formId: string) =>
    ({ amenities }: State) =>
      amenities.sentReservations[formId],
  getCancelled: ({ amenities }: State) => amenities.cancelled,
  getReservationsVersion: ({ amenities }: State) => amenities.reservationsVersion,
};
