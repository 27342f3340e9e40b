import type { Id, UnitUser } from '@core/api/types';
import {
  type ActionsOf,
  asVerb,
  createFetchActions,
  createRefreshActions,
  createUpdateActions,
} from '@core/store/actionCreator';

/** The role of a user, also in the claims of the id token. */
export const userRoles = {
  COMPANY_ADMIN: 'company_admin',
  PROPERTY_ADMIN: 'property_admin',
  PROPERTY_STAFF: 'property_staff',
  SETUP: 'setup',
  RESIDENT: 'resident',
  PAYMENTS_ONLY: 'designated_payer',
} as const;
export type UserRole = (typeof userRoles)[keyof typeof userRoles];

export type Invitation = { email: string; role?: UserRole; unitId?: Id; propertyId?: Id };

const fetching = createFetchActions<'USERS', UnitUser[], { unitId: Id }>('USERS');
const refreshing = createRefreshActions<'USERS', UnitUser[], { unitId: Id }>('USERS');
const adding = asVerb(
  createUpdateActions<'ADD_USER', undefined, Invitation & { refetchUsersOnSuccess: boolean }>('ADD_USER'),
);
const removing = asVerb(
  createUpdateActions<'REMOVE_USERS', undefined, { unitId: Id; userIds: Id[] }>('REMOVE_USERS'),
);

export const usersAction = {
  ...fetching,
  ...refreshing,
  ...adding,
  ...removing,
  fetchUsers: (unitId: Id) => fetching.fetchUsers({ unitId }),
  refreshUsers: (unitId: Id) => refreshing.refreshUsers({ unitId }),
  addUser: ({
    refetchUsersOnSuccess = false,
    ...invitation
  }: Invitation & { refetchUsersOnSuccess?: boolean }) =>
    adding.addUser({ ...invitation, refetchUsersOnSuccess }),
  removeUsers: (unitId: Id, userIds: Id[]) => removing.removeUsers({ unitId, userIds }),
  sendActivationEmail: (id: Id) => ({ type: 'SEND_ACTIVATION_EMAIL', id }) as const,
};

export type UsersAction = ActionsOf<typeof usersAction>;
