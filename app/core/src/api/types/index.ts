export * from './account';
export * from './amenities';
export * from './auth';
export * from './chat';
export * from './checklist';
export * from './common';
export * from './community';
export * from './device';
export * from './payments';
export * from './property';
export * from './registrations';
export * from './unit';
export * from './workOrders';
// How these are read loads with the payments.
export type * from './paymentData';
export type * from './paymentInputs';
