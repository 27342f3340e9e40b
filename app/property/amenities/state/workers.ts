import { api, ApiError } from '@core/api';
import type { AmenityUserSettings } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, put, select, takeEvery, takeInTurn, type WorkerGroup } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction } from './actions';
import { reserve } from './reserve';
import { cancelReservation } from './cancelReservation';
import { amenitySelector } from './selectors';

function* readSettings() {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const userId = yield* select(authSelector.getUserId);
  try {
    return yield* call(api.getAmenitiesUserSettings, propertyId, userId);
  } catch (error) {
    if (error instanceof ApiError && error.statusCode === 404) return {}; // nobody has any before the first pin
    throw error;
  }
}

/**
 * The service takes a list only as a whole. It is sent as it is now, with what was pressed since, and never before it
 * was read: that would wipe out what other phones pinned.
 */
function* sendSettings(part: keyof AmenityUserSettings) {
  if (!(yield* select(amenitySelector.isSettingsKnown)))
    yield* put(amenityAction.fetchAmenitySettingsSuccess(yield* call(readSettings)));
  const { [part]: list } = yield* select(amenitySelector.getSettings);
  const propertyId = yield* select(unitSelector.getPropertyId);
  const userId = yield* select(authSelector.getUserId);
  const change: AmenityUserSettings = { [part]: list };
  yield* call(api.updateAmenitiesUserSettings, propertyId, userId, change);
  return change;
}

const save = (part: keyof AmenityUserSettings) =>
  carryOut(
    amenityAction,
    'updateAmenitySettings',
    () => sendSettings(part),
    appMessages.failedToUpdateAmenityUserSettings,
  );

type Change = ActionOf<'FETCH_AMENITY_SETTINGS' | 'PIN_FACILITY' | 'SIGN_WAIVER'>;

function* takeCareOf(action: Change) {
  switch (action.type) {
    case 'FETCH_AMENITY_SETTINGS':
      return yield* carryOut(
        amenityAction,
        'fetchAmenitySettings',
        () => readSettings(),
        appMessages.failedToFetchAmenityUserSettings,
      );
    case 'SIGN_WAIVER':
      return yield* save('signedWaivers');
    case 'PIN_FACILITY': {
      const text = action.isPinned ? appMessages.amenityPinned : appMessages.amenityUnpinned;
      if (yield* save('pinnedFacilityUuids'))
        yield* put(messageAction.showMessage(text, { type: 'success' }));
    }
  }
}

export const amenityWorkers: WorkerGroup = {
  defaultWatchers: [
    takeInTurn<Change>(['FETCH_AMENITY_SETTINGS', 'PIN_FACILITY', 'SIGN_WAIVER'], takeCareOf),
    takeEvery('RESERVE_FACILITY', reserve),
    takeEvery('CANCEL_RESERVATION', cancelReservation),
  ],
};
