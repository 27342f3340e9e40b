import { api } from '@core/api';
import { carryOut } from '../carryOut';
import { all, call, select, takeLatest, type WorkerGroup } from '../effects';
import { unitSelector } from '../unit/selectors';
import { propertyInfoAction } from './actions';

// A failed request keeps the previous data and doesn't stop the others.

function* getPropertyItems() {
  const propertyId = yield* select(unitSelector.getPropertyId);
  yield* carryOut(propertyInfoAction, 'fetchPropertyItems', () =>
    call(api.getPropertyGuideItems, propertyId),
  );
}

function* getPropertyBasicInfo() {
  const propertyId = yield* select(unitSelector.getPropertyId);
  yield* carryOut(propertyInfoAction, 'fetchPropertyBasicInfo', () =>
    call(api.getPropertyBasicInfo, propertyId),
  );
}

function* getPropertyStaff() {
  const propertyId = yield* select(unitSelector.getPropertyId);
  yield* carryOut(propertyInfoAction, 'fetchPropertyStaff', () => call(api.getPropertyStaff, propertyId));
}

function* getPropertyInfo() {
  yield* all([call(getPropertyItems), call(getPropertyBasicInfo), call(getPropertyStaff)]);
}

export const propertyInfoWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('FETCH_UNIT_SUCCESS', getPropertyInfo)],
  workers: { getPropertyItems, getPropertyBasicInfo, getPropertyStaff, getPropertyInfo },
};
