import type { AmenityUserSettings } from '@core/api/types';
import { createShown } from '@/store/edits/createShown';
import type { RootState } from '@/store/state';
import { amenitiesReducer } from './reducer';

type State = Pick<RootState, 'amenities' | 'edits'>;

const noSettings: AmenityUserSettings = {};
const noPins: readonly string[] = [];
const getShown = createShown(({ amenities }: State) => amenities, amenitiesReducer);

export const amenitySelector = {
  getSettings: (state: State) => getShown(state).settings ?? noSettings,
  getPinned: (state: State) => getShown(state).settings?.pinnedFacilityUuids ?? noPins,
  getCancelled: (state: State) => getShown(state).cancelled,
  getReservationsVersion: ({ amenities }: State) => amenities.reservationsVersion,
};
