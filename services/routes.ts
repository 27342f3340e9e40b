import type { ServiceName } from '@core/localServices';
import { accountRoutes } from './api/accounts';
import { reservationServiceRoutes } from './amenities/reservations';
import { amenityRequestRoutes } from './api/amenityRequests';
import { communityRoutes } from './api/community';
import { householdRoutes } from './api/household';
import { packageRoutes } from './api/packages';
import { propertyRoutes } from './api/properties';
import { registrationRoutes } from './api/registrations';
import { signInRoutes } from './api/signIn';
import { unitRoutes } from './api/units';
import { userRoutes } from './api/users';
import { chatRoutes } from './chat/rooms';
import { handInRoutes } from './checklist/handIn';
import { checklistRoutes } from './checklist/info';
import { roomRoutes } from './checklist/rooms';
import type { Route } from './http/routes';
import { pageRoutes } from './pages/pages';
import { bankLinkRoutes } from './partners/bankLink';
import { flagRoutes } from './partners/flags';
import { flexRentRoutes } from './partners/flexRent';
import { identityRoutes } from './partners/identity';
import { intakeRoutes } from './partners/intake';
import { payPalPages } from './partners/payPal';
import { pushRoutes } from './partners/push';
import { deviceRoutes } from './smart/devices';
import { versionRoutes } from './partners/versions';
import { paymentRoutes } from './payments/graphql';
import { statementPages } from './payments/history';
import { followUpRoutes, workOrderRoutes } from './workOrders/workOrders';

/** What each service answers. A feature adds a file with its routes and a line here. */
export const routes: Partial<Record<ServiceName, Route[]>> = {
  api: [
    ...signInRoutes,
    ...userRoutes,
    ...householdRoutes,
    ...accountRoutes,
    ...unitRoutes,
    ...deviceRoutes,
    ...propertyRoutes,
    ...packageRoutes,
    ...registrationRoutes,
    ...followUpRoutes,
    ...communityRoutes,
    ...amenityRequestRoutes,
    ...chatRoutes,
  ],
  workOrders: workOrderRoutes,
  checklist: [...checklistRoutes, ...roomRoutes, ...handInRoutes],
  amenities: reservationServiceRoutes,
  payments: paymentRoutes,
  flexRent: flexRentRoutes,
  signIn: identityRoutes,
  versions: versionRoutes,
  flags: flagRoutes,
  errors: intakeRoutes,
  analytics: intakeRoutes,
  guides: intakeRoutes,
  push: pushRoutes,
  pages: [...pageRoutes, ...bankLinkRoutes, ...payPalPages, ...statementPages],
};
