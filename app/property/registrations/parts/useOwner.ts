import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import type { Owner } from '../kinds';

export const useOwner = (): Owner => ({
  userId: useAppSelector(authSelector.getUserId),
  unitId: useAppSelector(authSelector.getUnitId),
  propertyId: useAppSelector(unitSelector.getPropertyId),
  userName: useAppSelector(authSelector.getUserName),
});
