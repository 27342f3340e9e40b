import type { ServiceName } from '@core/localServices';
import { accountRoutes } from './api/accounts';
import { householdRoutes } from './api/household';
import { propertyRoutes } from './api/properties';
import { signInRoutes } from './api/signIn';
import { unitRoutes } from './api/units';
import { userRoutes } from './api/users';
import type { Route } from './http/routes';

/** What each service answers. A feature adds a file with its routes and a line here. */
export const routes: Partial<Record<ServiceName, Route[]>> = {
  api: [
    ...signInRoutes,
    ...userRoutes,
    ...householdRoutes,
    ...accountRoutes,
    ...unitRoutes,
    ...propertyRoutes,
  ],
};
