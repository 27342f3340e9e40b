import type { PickedFile } from '@core/platform/pickedFile';
import { handleError } from './apiError';
import { rest } from './configuration';
import { createForm } from './form';
import { get, getList, post, put, send } from './http';
import { anything, listOf, record } from './schema';
import {
  Card,
  type CardKind,
  type Id,
  LatestTerms,
  LockCodePermission,
  MobileSettings,
  PublicProfile,
  Survey,
  type TermsType,
  UnitUser,
  UserRecord,
} from './types';

type UserId = Id | undefined;
type NewUser = { email: string; role?: string; unitId?: Id; propertyId?: Id };

export const users = {
  getUser: (userId: UserId) => get(UserRecord, rest`/users/${userId}?with_pms=true`),
  getUserProfile: (userId: UserId) => get(PublicProfile, rest`/users/${userId}/profile`),
  updateUser: (userId: UserId, attributes: Partial<UserRecord>) =>
    put(UserRecord, rest`/users/${userId}`, attributes),
  uploadAvatar: (userId: UserId, photo: PickedFile) =>
    send('POST', rest`/users/${userId}/upload`, createForm({}, { file: photo })),

  getUsers: (unitId: Id | undefined) =>
    getList(UnitUser, rest`/users?unit_id=${unitId}&roles=resident&status=current`),
  createUser: ({ email, role, unitId, propertyId }: NewUser) =>
    send('POST', rest`/users`, {
      email,
      role: role || undefined,
      units: unitId ? [unitId] : undefined,
      properties: propertyId ? [propertyId] : undefined,
    }),
  unassignUser: (userId: Id, unitId: Id | undefined) =>
    send('POST', rest`/units/${unitId}/unassign`, { user_id: userId }),
  sendActivationEmail: (userId: Id) => send('POST', rest`/users/${userId}/send-confirmation`, {}),

  getSettings: async () =>
    MobileSettings((await get(anything, rest`/users/mobile_settings`)) || {}) ??
    handleError(new Error('Something else came in place of the settings')),
  getLockCodePermissions: (userId: UserId) =>
    post(record({ permissions: listOf(LockCodePermission) }), rest`/users/${userId}/lock_code_permissions`, {
      resources: ['unit'],
    }),

  getLatestTermsAndConditions: (userId: UserId, type: TermsType = 'resident') =>
    get(LatestTerms, rest`/terms-and-conditions/latest?user_id=${userId}&type=${type}`),
  acceptTermsAndConditions: (termsId: Id) =>
    send('POST', rest`/terms-and-conditions/accept/${termsId}`, null),

  getSurveys: () => getList(Survey, rest`/resident_surveys`),
  dismissSurvey: (surveyId: Id) => send('POST', rest`/resident_surveys/${surveyId}/dismiss`, null),
  submitSurvey: (surveyId: Id, rating: number, feedback: string) =>
    send('PUT', rest`/resident_surveys/${surveyId}?rating=${rating}`, { feedback }),

  getMarketCards: (type: CardKind) => getList(Card, rest`/cards?type=${type}`),
};
