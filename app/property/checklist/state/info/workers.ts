import { api } from '@core/api';
import type { ChecklistInfo } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { inTurn } from '@/store/inTurn';
import { call, put, select } from '@/store/effects';
import { unitSelector } from '@/store/unit/selectors';
import { mimoAction } from './actions';
import { mimoSelector } from './selectors';

/** Runs one after the other: two at once would create two checklists. */
const readChecklistInfo = inTurn<ChecklistInfo>('checklist', function* () {
  const access = yield* select(mimoSelector.getChecklistAccess);
  const userId = yield* select(authSelector.getUserId);
  const propertyId = yield* select(unitSelector.getPropertyId);
  const unitId = yield* select(unitSelector.getUnitId);
  const unitName = yield* select(unitSelector.getUnitName);
  const propertyName = yield* select(unitSelector.getPropertyName);
  const read = (isToBeMade: boolean) =>
    call(api.getMimoChecklistInfo, userId, propertyId, unitId, unitName, propertyName, isToBeMade);

  const found = yield* read(false);
  if (access === 'own') return yield* read(true);
  return access === 'shared' && found.resetChecklistDate ? found : {};
});

/** For workers that go on with the answer, or fail without it. */
export function* refreshChecklistInfo() {
  const info = yield* call(readChecklistInfo);
  yield* put(mimoAction.fetchChecklistInfoSuccess(info));
  return info;
}

export function* fetchChecklistInfo() {
  if (!(yield* select(mimoSelector.getChecklistAccess))) return;
  yield* carryOut(mimoAction, 'fetchChecklistInfo', readChecklistInfo, appMessages.failedToGetChecklistInfo);
}
