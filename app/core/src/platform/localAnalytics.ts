import { createLocalOutbox } from './localOutbox';

const send = createLocalOutbox('analytics');

/** What the browser build tells an analytics service, as records `{service, call, …}`. */
export const sendAnalytics = (service: 'firebase' | 'clevertap') => (call: string, fields: object) =>
  send({ service, call, ...fields });
