import { takeEvery, takeLatest, type WorkerGroup } from '@/store/effects';
import { cancelReservation } from './reservationWorkers';
import { fetchSettings, pinFacility } from './settingsWorkers';

export const amenityWorkers: WorkerGroup = {
  defaultWatchers: [
    takeLatest('FETCH_AMENITY_SETTINGS', fetchSettings),
    takeEvery('PIN_FACILITY', pinFacility),
    takeEvery('CANCEL_RESERVATION', cancelReservation),
  ],
};
