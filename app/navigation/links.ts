import type { LinkingOptions } from '@react-navigation/native';
import { invitationInAddress } from '@/shell/onboarding/linkFields';
import type { MainParams, OnboardingParams } from './params';

// Every route that can exist with its part of the address, also those that a resident's settings hide today.
// Links, notifications and services that navigate by name all find the way to a nested route here.

export { linkPrefix } from '@core/utils/linkPrefix';

export const onboardingLinks: LinkingOptions<OnboardingParams>['config'] = {
  initialRouteName: 'Login',
  screens: {
    Login: '',
    SpoofLogin: 'spoof',
    SignUp: { path: 'sign-up', ...invitationInAddress },
    SignUpForm: { path: 'sign-up/password', ...invitationInAddress },
    ForgetPass: 'forgot-password',
  },
};

export const mainLinks: LinkingOptions<MainParams>['config'] = {
  initialRouteName: 'DrawerNavigator', // so that there is a screen to go back to
  screens: {
    DrawerNavigator: {
      path: '',
      screens: {
        BottomTab: {
          path: '',
          screens: {
            Home: 'smart',
            Community: 'community',
            Property: 'property',
            Chat: 'chat',
            Market: 'market',
            Payments: 'payments',
            Notifications: 'notifications',
          },
        },
      },
    },
    AppSettingsNavigator: { path: 'settings', screens: { Settings: '' } },
    ProfileNavigator: {
      path: 'profile',
      initialRouteName: 'Profile',
      screens: { Profile: '', ProfileEditor: 'edit', LeaseDetails: 'lease' },
    },
    UsersNavigator: { path: 'users', screens: { Users: '' } },
    Documents: 'documents',
  },
};
