import { rest } from './configuration';
import { get, getList } from './http';
import { listOf, record, text } from './schema';
import {
  AccessCode,
  BalanceInfo,
  type Id,
  PackageHistoryEntry,
  PackageRecord,
  PropertyBasicInfo,
  PropertyItems,
  StaffMember,
} from './types';

type UserId = Id | undefined;

export const property = {
  getPropertyBasicInfo: (propertyId: Id) => get(PropertyBasicInfo, rest`/properties/${propertyId}/info`),
  getPropertyStaff: (propertyId: Id) =>
    get(record({ data: listOf(StaffMember) }), rest`/properties/${propertyId}/staff`),
  getPropertyGuideItems: (propertyId: Id) => get(PropertyItems, rest`/properties/${propertyId}/items`),

  getPaymentBalance: (userId: UserId) => get(BalanceInfo, rest`/users/${userId}/balance`),
  getPaymentLink: () => get(record({ rent: text }), rest`/users/payment-link`),
  getAccessCode: (userId: UserId) => get(AccessCode, rest`/users/${userId}/access-code`),

  getPackages: (userId: UserId) => getList(PackageRecord, rest`/users/${userId}/packages`),
  getSinglePackage: (packageId: Id) => get(PackageRecord, rest`/packages/${packageId}`),
  getPackageHistory: (packageId: Id) => getList(PackageHistoryEntry, rest`/packages/${packageId}/history`),
};
