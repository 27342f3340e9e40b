import { api } from '@core/api';
import type { AmenityUserSettings } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { edit } from '@/store/edits/edit';
import { type ActionOf, call, put, type Routine, select } from '@/store/effects';
import { answer } from '@/store/message/answer';
import { readCurrent } from '@/store/readCurrent';
import type { RootState } from '@/store/state';
import { unitSelector } from '@/store/unit/selectors';
import { type AmenityAction, amenityAction } from './actions';
import { amenitiesReducer } from './reducer';

const getHeld = ({ amenities }: RootState) => amenities.settings;

const readSettings = readCurrent(getHeld, function* () {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const userId = yield* select(authSelector.getUserId);
  return yield* call(api.getAmenitiesUserSettings, propertyId, userId);
});

export function* fetchSettings() {
  yield* carryOut(
    amenityAction,
    'fetchAmenitySettings',
    readSettings,
    appMessages.failedToFetchAmenityUserSettings,
  );
}

function* refreshSettings() {
  const settings = yield* call(readSettings);
  yield* put(amenityAction.fetchAmenitySettingsSuccess(settings));
  return settings;
}

/** Throws if the settings can't be read: writing a list without the old one would delete pins from other devices. */
function* requireSettings() {
  if (yield* select(getHeld)) return;
  try {
    yield* call(refreshSettings);
  } catch (error) {
    throw new Error(error instanceof Error ? error.message : ''); // an `ApiError` would count as a lost answer, though nothing was sent
  }
}

/** The service takes only complete lists: sends the confirmed one with this change applied. */
const sendList = (part: keyof AmenityUserSettings, change: AmenityAction): Routine<void> =>
  function* () {
    yield* call(requireSettings);
    const { settings } = amenitiesReducer(yield* select(({ amenities }) => amenities), change);
    const propertyId = yield* select(unitSelector.getPropertyId);
    const userId = yield* select(authSelector.getUserId);
    yield* call(api.updateAmenitiesUserSettings, propertyId, userId, { [part]: settings?.[part] });
  };

const verifySettings = (isChanged: (settings: AmenityUserSettings) => boolean): Routine<boolean> =>
  function* () {
    return isChanged(yield* call(refreshSettings));
  };

export function* pinFacility({ facilityUuid, isPinned }: ActionOf<'PIN_FACILITY'>) {
  const change = amenityAction.pinFacilityOptimistic(facilityUuid, isPinned);
  const isDone = yield* edit(change, {
    thing: 'pinned amenities',
    ask: sendList('pinnedFacilityUuids', change),
    verify: verifySettings(
      ({ pinnedFacilityUuids = [] }) => pinnedFacilityUuids.includes(facilityUuid) === isPinned,
    ),
    explain: appMessages.failedToUpdateAmenityUserSettings,
  });
  if (!isDone) return;
  const text = isPinned ? appMessages.amenityPinned : appMessages.amenityUnpinned;
  yield* answer(text, 'success');
}

export function* signWaiver(facilityUuid: string, waiverUuid: string) {
  const signedOn = new Date().toISOString();
  const change = amenityAction.signWaiverOptimistic(facilityUuid, { signedOn, waiverUuid });
  yield* edit(change, {
    thing: 'signed waivers',
    ask: sendList('signedWaivers', change),
    verify: verifySettings(({ signedWaivers }) => signedWaivers?.[facilityUuid]?.signedOn === signedOn),
    explain: appMessages.failedToUpdateAmenityUserSettings,
  });
}
