import { servicePaths, type ServiceName } from '@core/localServices';

// The state can't know under which address a browser or a phone will ask for it. Addresses of the services
// themselves are kept as "services:/path" and become complete in each reply.
const scheme = 'services:';

export const addressOf = (service: ServiceName, path: string) => `${scheme}${servicePaths[service]}${path}`;

/** For `JSON.stringify`. */
export const completing = (origin: string) => (_key: string, value: unknown) =>
  typeof value === 'string' && value.startsWith(`${scheme}/`) ? origin + value.slice(scheme.length) : value;
