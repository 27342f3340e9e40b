import { rest, type Token } from './configuration';
import { get, getList } from './http';
import type {
  AccessCode,
  BalanceInfo,
  Id,
  PackageHistoryEntry,
  PackageRecord,
  PropertyBasicInfo,
  PropertyItems,
  StaffMember,
} from './types';

type UserId = Id | undefined;

export const property = {
  getPropertyBasicInfo: (token: Token, propertyId: Id) =>
    get<PropertyBasicInfo>(rest`/properties/${propertyId}/info`, token),
  getPropertyStaff: (token: Token, propertyId: Id) =>
    get<{ data?: StaffMember[] }>(rest`/properties/${propertyId}/staff`, token),
  getPropertyGuideItems: (token: Token, propertyId: Id) =>
    get<PropertyItems>(rest`/properties/${propertyId}/items`, token),

  getPaymentBalance: (userId: UserId, token: Token) =>
    get<BalanceInfo>(rest`/users/${userId}/balance`, token),
  getPaymentLink: (token: Token) => get<{ rent?: string }>(rest`/users/payment-link`, token),
  getAccessCode: (token: Token, userId: UserId) => get<AccessCode>(rest`/users/${userId}/access-code`, token),

  getPackages: (token: Token, userId: UserId) =>
    getList<PackageRecord>(rest`/users/${userId}/packages`, token),
  getSinglePackage: (token: Token, packageId: Id) => get<PackageRecord>(rest`/packages/${packageId}`, token),
  getPackageHistory: (token: Token, packageId: Id) =>
    getList<PackageHistoryEntry>(rest`/packages/${packageId}/history`, token),
};
