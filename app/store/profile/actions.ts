import { createFetchActions, type ActionsOf } from '@core/store/actionCreator';
import type { UserRecord } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';

export type UserInfo = {
  image?: PickedFile;
  bio: string;
  email: string;
  phoneNumber: string;
  userLogin: string;
};

export const profileAction = {
  ...createFetchActions<'PROFILE', UserRecord>('PROFILE'),
  updateUserInfo: (changed: Partial<UserInfo>) => ({ type: 'UPDATE_USER_INFO', changed }) as const,
  closeMyAccount: () => ({ type: 'CLOSE_MY_ACCOUNT' }) as const,
};

export type ProfileAction = ActionsOf<typeof profileAction>;
