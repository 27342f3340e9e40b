import { servicePaths, type ServiceName } from '@core/localServices';

// Phones and browsers reach the services under different addresses. So the state has "services:/path", which becomes a
// complete address in each reply.
const scheme = 'services:';

export const addressOf = (service: ServiceName, path: string) => `${scheme}${servicePaths[service]}${path}`;

/** For `JSON.stringify`. Addresses in JSON texts within the reply are completed too. */
export const completing = (origin: string) => (_key: string, value: unknown) => {
  if (typeof value !== 'string') return value;
  if (value.startsWith(`${scheme}/`)) return origin + value.slice(scheme.length);
  return value.replaceAll(`"${scheme}/`, `"${origin}/`);
};
