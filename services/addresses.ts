import { servicePaths, type ServiceName } from '@core/localServices';

// The state can't know under which address a browser or a phone will ask for it. Addresses of the services
// themselves are kept as "services:/path" and become complete in each reply.
const scheme = 'services:';

export const addressOf = (service: ServiceName, path: string) => `${scheme}${servicePaths[service]}${path}`;

/** For `JSON.stringify`. Addresses in JSON texts within the reply are completed too. */
export const completing = (origin: string) => (_key: string, value: unknown) => {
  if (typeof value !== 'string') return value;
  if (value.startsWith(`${scheme}/`)) return origin + value.slice(scheme.length);
  return value.replaceAll(`"${scheme}/`, `"${origin}/`);
};
