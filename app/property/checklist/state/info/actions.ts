import type { ChecklistInfo } from '@core/api/types';
import { createFetchActions } from '@core/store/actionCreator';

export const mimoAction = createFetchActions<'CHECKLIST_INFO', ChecklistInfo>('CHECKLIST_INFO');
