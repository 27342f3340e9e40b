export * from './account';
export * from './auth';
export * from './common';
export * from './community';
export * from './device';
export * from './property';
export * from './unit';
