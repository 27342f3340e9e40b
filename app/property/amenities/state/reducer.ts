import type { AmenityUserSettings } from '@core/api/types';
import type { AmenityAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    amenities: AmenitiesState;
  }
  interface SliceActions {
    amenities: AmenityAction;
  }
}

export type AmenitiesState = {
  /** The resident's pins and signed waivers. `undefined` until they were read. */
  settings?: AmenityUserSettings;
  /** Kept because screens may still show a list that was loaded before the cancellation. */
  cancelled: readonly string[];
  /** Incremented whenever reservations or availability may have changed. */
  reservationsVersion: number;
};

const initialState: AmenitiesState = { cancelled: [], reservationsVersion: 0 };

export function amenitiesReducer(state = initialState, action: AmenityAction): AmenitiesState {
  const { settings = {} } = state;
  switch (action.type) {
    case 'FETCH_AMENITY_SETTINGS_SUCCESS':
      return { ...state, settings: action.payload };
    case 'PIN_FACILITY_OPTIMISTIC': {
      const { facilityUuid, isPinned } = action;
      const others = (settings.pinnedFacilityUuids ?? []).filter((id) => id !== facilityUuid);
      const pinnedFacilityUuids = isPinned ? [...others, facilityUuid] : others;
      return { ...state, settings: { ...settings, pinnedFacilityUuids } };
    }
    case 'SIGN_WAIVER_OPTIMISTIC': {
      const signedWaivers = { ...settings.signedWaivers, [action.facilityUuid]: action.waiver };
      return { ...state, settings: { ...settings, signedWaivers } };
    }
    case 'CANCEL_RESERVATION_OPTIMISTIC':
      return { ...state, cancelled: [...state.cancelled, action.reservationUuid] };
    case 'RESERVATIONS_CHANGED':
      return { ...state, reservationsVersion: state.reservationsVersion + 1 };
    default:
      return state;
  }
}
