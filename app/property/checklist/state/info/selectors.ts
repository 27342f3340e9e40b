import { setupSelector } from '@/store/setup/selectors';
import type { RootState } from '@/store/state';
import { unitSelector } from '@/store/unit/selectors';

export const mimoSelector = {
  /** `undefined` until it was read, without a status when there is no checklist for this resident. */
  getChecklistInfo: ({ property }: Pick<RootState, 'property'>) => property.mimo,
  /** Whether the property has checklists and the resident's home is known. */
  canAsk: (state: RootState) =>
    !!setupSelector.getSettings(state).move_in_checklist &&
    Number(unitSelector.getPropertyId(state)) > 0 &&
    Number(unitSelector.getUnitId(state)) > 0,
};
