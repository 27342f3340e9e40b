import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Id, SignUpLink } from '@core/api/types';

// The routes of the two shells and what each is opened with. A feature's own stack adds its routes in its folder.

export type OnboardingParams = {
  Login: undefined;
  SpoofLogin: undefined;
  SignUp: { linkData: SignUpLink };
  SignUpForm: { linkData: SignUpLink };
  ForgetPass: undefined;
  AccountClosed: undefined;
};

export type TabName = 'Home' | 'Community' | 'Property' | 'Chat' | 'Market' | 'Payments' | 'Notifications';
export type TabParams = Record<TabName, undefined>;

export type DrawerParams = { BottomTab: NavigatorScreenParams<TabParams> };

export type AppSettingsParams = { Settings: undefined };
export type UsersParams = { Users: undefined };
export type ProfileParams = { Profile: undefined; ProfileEditor: undefined; LeaseDetails: undefined };

export type SimpleProfileData = { name?: string; picture?: string | null; title?: string; bio?: string };
export type OtherUser = { userId: Id; name?: string; role?: string; avatar?: string | null };

export type MainParams = {
  DrawerNavigator: NavigatorScreenParams<DrawerParams> | undefined;
  AppSettingsNavigator: NavigatorScreenParams<AppSettingsParams> | undefined;
  ProfileNavigator: NavigatorScreenParams<ProfileParams> | undefined;
  SimpleProfile: { profile?: SimpleProfileData } | undefined;
  UserProfile: { user: OtherUser };
  UsersNavigator: NavigatorScreenParams<UsersParams> | undefined;
  Documents: undefined;
};
