import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { type Belongings, belongingToResident, storedBelongings } from '@/store/belongings';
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

export const inspectionReducer = withPersist<Belongings<Draft>>({
  key: 'inspection',
  storage,
  keep: storedBelongings,
  leaveOut: { of: ['base64'] },
  restore: async ({ of = {} }) => ({ of: await restorePhotos(of) }),
  throttle: 1000, // each letter of a comment changes the state
})(belongingToResident(draftReducer));
