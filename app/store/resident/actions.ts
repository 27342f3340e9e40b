import type { ActionsOf } from '@core/store/actionCreator';
import type { HomeAddress, PaymentResident } from '@core/api/types';

export type ResidentEdit = { email: string } & HomeAddress;

export const residentAction = {
  fetchResident: () => ({ type: 'FETCH_RESIDENT' }) as const,
  saveResident: (payload: PaymentResident) => ({ type: 'SAVE_RESIDENT', payload }) as const,
  updateResident: (payload: ResidentEdit) => ({ type: 'UPDATE_RESIDENT', payload }) as const,
  setUpdatingResident: (payload: boolean) => ({ type: 'UPDATING_RESIDENT', payload }) as const,
};

export type ResidentAction = ActionsOf<typeof residentAction>;
