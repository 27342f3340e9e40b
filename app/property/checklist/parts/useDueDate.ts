import { api } from '@core/api';
import type { ChecklistInfo } from '@core/api/types';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { DueDate } from './DueDate';

/** Loads the property's settings and works out the due date. `settings` is `undefined` when they can't be read. */
export function useDueDate(checklistInfo: ChecklistInfo | undefined) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  const getUserMoveInDetail = useAppSelector(profileSelector.getUserMoveInDetail);
  const { data: settings, isFetching } = useServerData(() => api.getMimoChecklistSettingInfo(propertyId));
  return {
    ...DueDate({ getUserMoveInDetail, checklistSettingInfo: settings, checklistInfo }),
    settings,
    isFetching,
  };
}
