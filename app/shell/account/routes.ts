import type { StackLinks } from '@/navigation/routes';

export type AppSettingsParams = { Settings: undefined };
export type UsersParams = { Users: undefined };
export type ProfileParams = { Profile: undefined; ProfileEditor: undefined; LeaseDetails: undefined };

export const appSettingsLinks: StackLinks<AppSettingsParams> = {
  initialRouteName: 'Settings',
  screens: { Settings: '' },
};
export const usersLinks: StackLinks<UsersParams> = { initialRouteName: 'Users', screens: { Users: '' } };
export const profileLinks: StackLinks<ProfileParams> = {
  initialRouteName: 'Profile',
  screens: { Profile: '', ProfileEditor: 'edit', LeaseDetails: 'lease' },
};
