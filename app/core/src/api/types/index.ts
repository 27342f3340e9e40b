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
// Only the types: the schemas load with the payment screens.
export type * from './paymentData';
export type * from './paymentInputs';
