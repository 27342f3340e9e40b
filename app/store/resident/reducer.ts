import type { PaymentResident } from '@core/api/types';
import type { ResidentAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    resident: ResidentState;
  }
  interface SliceActions {
    resident: ResidentAction;
  }
}

/** The payments service's record of the resident. */
export type ResidentState = PaymentResident;

const initialState: ResidentState = {};

export function residentReducer(state = initialState, action: ResidentAction): ResidentState {
  switch (action.type) {
    case 'SAVE_RESIDENT':
      return { ...state, ...action.payload };
    default:
      return state;
  }
}
