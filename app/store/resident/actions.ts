import type { ActionsOf } from '@core/store/actionCreator';
import type { HomeAddress, PaymentResident } from '@core/api/types';

export type ResidentEdit = { email: string } & HomeAddress;

export const residentAction = {
  saveResident: (payload: PaymentResident) => ({ type: 'SAVE_RESIDENT', payload }) as const,
};

export type ResidentAction = ActionsOf<typeof residentAction>;
