import { api } from '@core/api';
import type { CardKind } from '@core/api/types';
import { carryOut } from '@/store/carryOut';
import { call, takeEvery, takeLatest, type WorkerGroup } from '@/store/effects';
import { appMessages } from '@/vocabulary/appMessages';
import { amenitiesAction, grouponAction, storeAction } from './actions';

const cardsOf = (kind: CardKind) => () => call(api.getMarketCards, kind);

function* fetchStore() {
  yield* carryOut(storeAction, 'fetchStore', cardsOf('device'), appMessages.failedToGetDevices);
}

function* fetchAmenities() {
  yield* carryOut(amenitiesAction, 'fetchAmenities', cardsOf('service'), appMessages.failedToGetAmenities);
}

function* getGrouponDeals() {
  yield* carryOut(grouponAction, 'fetchGroupon', cardsOf('groupon'), appMessages.failedToGetGroupon);
}

export const marketWorkers: WorkerGroup = {
  defaultWatchers: [
    takeEvery('FETCH_STORE', fetchStore),
    takeEvery('FETCH_AMENITIES', fetchAmenities),
    takeLatest('FETCH_GROUPON', getGrouponDeals),
  ],
  workers: { fetchStore, fetchAmenities, getGrouponDeals },
};
