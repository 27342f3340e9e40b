import { createLocalOutbox } from './localOutbox';

const send = createLocalOutbox('analytics');

/** In browsers the calls to an analytics service go to the local services, as records `{service, call, …}`. */
export const sendAnalytics = (service: 'firebase' | 'clevertap') => (call: string, fields: object) =>
  send({ service, call, ...fields });
