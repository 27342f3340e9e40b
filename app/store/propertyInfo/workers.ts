import { api } from '@core/api';
import type { Id } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { all, call, put, select, takeLatest, type WorkerGroup } from '../effects';
import { unitSelector } from '../unit/selectors';
import { type PropertyInfoAction, propertyInfoAction } from './actions';

const log = createLoggerWithTag('PropertyInfo');

/** A failed request keeps the previous data and doesn't stop the others. */
function createWorker<Answer>(
  what: string,
  request: (propertyId: Id) => Promise<Answer>,
  save: (answer: Answer) => PropertyInfoAction,
) {
  return function* fetchPart() {
    try {
      const propertyId = yield* select(unitSelector.getPropertyId);
      yield* put(save(yield* call(request, propertyId)));
    } catch (error) {
      log(`failed to get property ${what}`, error);
    }
  };
}

const { fetchPropertyItemsSuccess, fetchPropertyBasicInfoSuccess, fetchPropertyStaffSuccess } =
  propertyInfoAction;
const getPropertyItems = createWorker('guide items', api.getPropertyGuideItems, fetchPropertyItemsSuccess);
const getPropertyBasicInfo = createWorker(
  'basic info',
  api.getPropertyBasicInfo,
  fetchPropertyBasicInfoSuccess,
);
const getPropertyStaff = createWorker('staff', api.getPropertyStaff, fetchPropertyStaffSuccess);

function* getPropertyInfo() {
  yield* all([call(getPropertyItems), call(getPropertyBasicInfo), call(getPropertyStaff)]);
}

export const propertyInfoWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('FETCH_UNIT_SUCCESS', getPropertyInfo)],
  workers: { getPropertyItems, getPropertyBasicInfo, getPropertyStaff, getPropertyInfo },
};
