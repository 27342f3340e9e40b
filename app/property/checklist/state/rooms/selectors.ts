import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import { sameId } from '@core/utils/sameId';
import { getOwn } from '@/store/belongings';
import type { RootState } from '@/store/state';
import { unitSelector } from '@/store/unit/selectors';

/** `undefined` until the rooms of the resident's current home were read. */
function getDraft(state: RootState) {
  const draft = getOwn(state.inspection);
  return draft && sameId(draft.unitId, unitSelector.getUnitId(state)) ? draft : undefined;
}

export const inspectionSelector = {
  getDraft,
  getRooms: (state: RootState) => getDraft(state)?.rooms,
  hasFailedToFetch: createHasFailedSelector('ROOMS'),
  isAddingRoom: createIsFetchingSelector('NEW_ROOM'),
};
