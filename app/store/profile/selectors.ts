import { createSelector } from 'reselect';
import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import { misc } from '@core/utils/misc';
import type { RootState } from '../state';

const getProfile = (state: RootState) => state.profile;

/** "2021-03-01" and "2021-03-01T00:00:00Z" both mean the first of March, in every time zone. */
const monthDayYear = (date: string) => date.replace(/^(\d+)-(\d+)-(\d+).*$/, '$2-$3-$1');

/** What the account screen shows. */
const getProfileData = createSelector([getProfile], (profile) => ({
  name: profile.name ?? '',
  email: profile.email ?? '',
  userName: profile.username ?? '',
  phone: misc.formatPhoneNumber(profile.phone_number),
  moveInDate: profile.lease_start_date ?? null,
  moveOutDate: profile.lease_end_date ?? null,
  login: profile.login ?? '',
}));

/** The rows of the lease details; none unless both days are known. */
const getLeaseData = createSelector([getProfile], ({ lease_start_date, lease_end_date }) => {
  if (!lease_start_date || !lease_end_date) return [];
  return [
    { text: 'Lease Start Date', value: monthDayYear(lease_start_date) },
    { text: 'Lease End Date', value: monthDayYear(lease_end_date) },
  ];
});

const getUserMoveInDetail = createSelector([getProfile], (profile) => ({
  move_in_date: profile.move_in_date ?? null,
  lease_start_date: profile.lease_start_date ?? null,
  account_activated_time: profile.account_activated_time ?? null,
  last_active_time: profile.last_active_time ?? null,
}));

export const profileSelector = {
  getUserName: (state: RootState) => getProfile(state).name ?? '',
  getUserFirstName: (state: RootState) => getProfile(state).first_name ?? '',
  getUserUserName: (state: RootState) => getProfile(state).username ?? '',
  getUserProfilePicUrl: (state: RootState) => getProfile(state).picture ?? null,
  /** Whether the property's management system keeps this resident's record. */
  isIntegratedUser: (state: RootState) => getProfile(state).pms_user?.data?.isIntegrated,
  /** `undefined` until the record was read. */
  getKnownProfile: (state: RootState) =>
    getProfile(state).user_id === undefined ? undefined : getProfile(state),
  hasFailedToFetch: createHasFailedSelector('PROFILE'),
  isFetchingProfile: createIsFetchingSelector('PROFILE'),
  getUserMoveInDetail,
  getProfileData,
  getLeaseData,
};
