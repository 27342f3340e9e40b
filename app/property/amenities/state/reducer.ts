import type { AmenityUserSettings, SignedWaiver } from '@core/api/types';
import type { AmenityAction, Progress } from './actions';

declare module '@/store/state' {
  interface RootState {
    amenities: AmenitiesState;
  }
  interface SliceActions {
    amenities: AmenityAction;
  }
}

export type AmenitiesState = {
  /** As the service has them. Absent until they were read. */
  saved?: AmenityUserSettings;
  /** What the service doesn't have yet, by facility. It is shown already. */
  pins: Readonly<Record<string, boolean>>;
  waivers: Readonly<Record<string, SignedWaiver>>;
  /** Reservations that are being cancelled or are so already: nobody can cancel them again. */
  cancelled: readonly string[];
  /** Grows with each booking and cancelling. */
  reservationsVersion: number;
  /** By the forms that sent them. */
  sentReservations: Readonly<Record<string, Progress>>;
};

const initialState: AmenitiesState = {
  pins: {},
  waivers: {},
  cancelled: [],
  reservationsVersion: 0,
  sentReservations: {},
};

/** The whole record as the resident left it. Facilities that he pinned come in the order in which he did. */
export function mergeSettings({ saved = {}, pins, waivers }: AmenitiesState): Required<AmenityUserSettings> {
  const { pinnedFacilityUuids = [], signedWaivers } = saved;
  const kept = pinnedFacilityUuids.filter((id) => pins[id] !== false);
  const added = Object.keys(pins).filter((id) => pins[id] && !kept.includes(id));
  return { pinnedFacilityUuids: [...kept, ...added], signedWaivers: { ...signedWaivers, ...waivers } };
}

const without = <Value>(
  record: Readonly<Record<string, Value>>,
  isSaved: (key: string, value: Value) => boolean,
) => Object.fromEntries(Object.entries(record).filter(([key, value]) => !isSaved(key, value)));

/** What was changed while `saved` was on its way stays to be sent. */
function withSaved(state: AmenitiesState, saved: AmenityUserSettings): AmenitiesState {
  const { pinnedFacilityUuids = [], signedWaivers = {} } = saved;
  return {
    ...state,
    saved,
    pins: without(state.pins, (id, isPinned) => pinnedFacilityUuids.includes(id) === isPinned),
    waivers: without(state.waivers, (id, { signedOn }) => signedWaivers[id]?.signedOn === signedOn),
  };
}

export function amenitiesReducer(state = initialState, action: AmenityAction): AmenitiesState {
  switch (action.type) {
    case 'FETCH_AMENITY_SETTINGS_SUCCESS':
      return withSaved(state, action.payload);
    case 'UPDATE_AMENITY_SETTINGS_SUCCESS':
      return withSaved(state, { ...state.saved, ...action.payload });
    case 'PIN_FACILITY': {
      const { [action.facilityUuid]: _, ...others } = state.pins; // it goes to the end
      return { ...state, pins: { ...others, [action.facilityUuid]: action.isPinned } };
    }
    case 'SIGN_WAIVER': {
      const { facilityUuid, waiverUuid, signedOn } = action;
      return { ...state, waivers: { ...state.waivers, [facilityUuid]: { signedOn, waiverUuid } } };
    }
    case 'FOLLOW_RESERVATION': {
      const sentReservations = { ...state.sentReservations, [action.formId]: action.progress };
      return { ...state, sentReservations };
    }
    case 'MARK_CANCELLED': {
      const others = state.cancelled.filter((id) => id !== action.reservationUuid);
      return { ...state, cancelled: action.isCancelled ? [...others, action.reservationUuid] : others };
    }
    case 'RESERVATIONS_CHANGED':
      return { ...state, reservationsVersion: state.reservationsVersion + 1 };
    default:
      return state;
  }
}
