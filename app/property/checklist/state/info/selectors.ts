import { profileSelector } from '@/store/profile/selectors';
import { setupSelector } from '@/store/setup/selectors';
import type { RootState } from '@/store/state';
import { unitSelector } from '@/store/unit/selectors';
import { getChecklistAccess } from './access';

export const mimoSelector = {
  getChecklistInfo: ({ property }: Pick<RootState, 'property'>) => property.mimo,
  getChecklistAccess: (state: RootState) =>
    getChecklistAccess({
      settings: setupSelector.getSettings(state),
      propertyId: unitSelector.getPropertyId(state),
      unitId: unitSelector.getUnitId(state),
      property: state.propertyInfo.basicInfo,
      accountNumber: profileSelector.getPmsPrimaryAccountNo(state),
    }),
};
