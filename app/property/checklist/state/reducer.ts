import { type Belongings, belongingToResident } from '@/store/belongings';
import type { Draft, InspectionAction } from './rooms/actions';
import { draftReducer } from './rooms/reducer';
import { restorePhotos } from './rooms/restorePhotos';

declare module '@/store/state' {
  interface RootState {
    inspection: Belongings<Draft>;
  }
  interface SliceActions {
    inspection: InspectionAction;
  }
}

export const inspectionReducer = belongingToResident(draftReducer, {
  key: 'inspection',
  leaveOut: ['base64'],
  restore: restorePhotos,
  throttle: 1000, // each letter of a comment changes the state
});
