import type { PickedFile } from '@core/platform/pickedFile';
import { rest, type Token } from './configuration';
import { createForm } from './form';
import { get, getList, post, put } from './http';
import type {
  Card,
  CardKind,
  Id,
  LatestTerms,
  MobileSettings,
  PublicProfile,
  Survey,
  TermsType,
  UnitUser,
  UserRecord,
} from './types';

type UserId = Id | undefined;
type NewUser = { email: string; role?: string; unitId?: Id; propertyId?: Id };

export const users = {
  getUser: (userId: UserId, token: Token) => get<UserRecord>(rest`/users/${userId}?with_pms=true`, token),
  getUserProfile: (userId: UserId, token: Token) => get<PublicProfile>(rest`/users/${userId}/profile`, token),
  updateUser: (userId: UserId, attributes: Partial<UserRecord>, token: Token) =>
    put<UserRecord>(rest`/users/${userId}`, attributes, token),
  uploadAvatar: (token: Token, userId: UserId, photo: PickedFile) =>
    post<unknown>(rest`/users/${userId}/upload`, createForm({}, { file: photo }), token),

  getUsers: (unitId: Id | undefined, token: Token) =>
    getList<UnitUser>(rest`/users?unit_id=${unitId}&roles=resident&status=current`, token),
  createUser: (token: Token, { email, role, unitId, propertyId }: NewUser) =>
    post<unknown>(
      rest`/users`,
      {
        email,
        role: role || undefined,
        units: unitId ? [unitId] : undefined,
        properties: propertyId ? [propertyId] : undefined,
      },
      token,
    ),
  unassignUser: (token: Token, userId: Id, unitId: Id | undefined) =>
    post<unknown>(rest`/units/${unitId}/unassign`, { user_id: userId }, token),
  sendActivationEmail: (userId: Id, token: Token) =>
    post<unknown>(rest`/users/${userId}/send-confirmation`, {}, token),

  getSettings: (token: Token) => get<MobileSettings>(rest`/users/mobile_settings`, token),
  getLockCodePermissions: (token: Token, userId: UserId) =>
    post<{ permissions?: unknown }>(
      rest`/users/${userId}/lock_code_permissions`,
      { resources: ['unit'] },
      token,
    ),

  getLatestTermsAndConditions: (token: Token, userId: UserId, type: TermsType = 'resident') =>
    get<LatestTerms>(rest`/terms-and-conditions/latest?user_id=${userId}&type=${type}`, token),
  acceptTermsAndConditions: (token: Token, termsId: Id) =>
    post<unknown>(rest`/terms-and-conditions/accept/${termsId}`, null, token),

  getSurveys: (token: Token) => getList<Survey>(rest`/resident_surveys`, token),
  dismissSurvey: (token: Token, surveyId: Id) =>
    post<unknown>(rest`/resident_surveys/${surveyId}/dismiss`, null, token),
  submitSurvey: (token: Token, surveyId: Id, rating: number, feedback: string) =>
    put<unknown>(rest`/resident_surveys/${surveyId}?rating=${rating}`, { feedback }, token),

  getMarketCards: (type: CardKind, token: Token) => getList<Card>(rest`/cards?type=${type}`, token),
};
