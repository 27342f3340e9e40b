import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import type { ScreensBelow } from '@/navigation/routes';
import type { PaymentsParams } from '@/payments/routes';
import type { AmenitiesNewParams, AmenitiesParams } from '@/property/amenities/routes';
import type { ChecklistParams } from '@/property/checklist/routes';
import type { PropertyParams } from '@/property/routes';
import type { SmartParams } from '@/smart/routes';
import type { ChatParams, NotificationsParams } from '@/social/chat/routes';
import type { CommunityParams } from '@/social/community/routes';
import type { MarketParams } from '@/social/market/routes';
import type { AppSettingsParams, ProfileParams, UsersParams } from '../account/routes';

type Stack<Params extends object> = NavigatorScreenParams<Params> | undefined;

/** The property's portal, and the stacks of other features that open above it. */
export type PropertyTabParams = {
  Property: Stack<PropertyParams>;
  Payments: Stack<PaymentsParams>;
  Amenities: Stack<AmenitiesParams>;
  AmenitiesNew: Stack<AmenitiesNewParams>;
  Mimo: Stack<ChecklistParams>;
};

export type TabParams = {
  Home: Stack<SmartParams>;
  Community: Stack<CommunityParams>;
  Property: Stack<PropertyTabParams>;
  Chat: Stack<ChatParams>;
  Market: Stack<MarketParams>;
  Payments: Stack<PaymentsParams>;
  Notifications: Stack<NotificationsParams>;
};
export type TabName = keyof TabParams;

export type DrawerParams = { BottomTab: NavigatorScreenParams<TabParams> };

export type SimpleProfileData = { name?: string; picture?: string | null; title?: string; bio?: string };
export type OtherUser = { userId: Id; name?: string; role?: string; avatar?: string | null };

export type MainParams = {
  DrawerNavigator: Stack<DrawerParams>;
  AppSettingsNavigator: Stack<AppSettingsParams>;
  ProfileNavigator: Stack<ProfileParams>;
  SimpleProfile: { profile?: SimpleProfileData } | undefined;
  UserProfile: { user: OtherUser };
  UsersNavigator: Stack<UsersParams>;
  Documents: undefined;
};

export type ScreenName = keyof ScreensBelow<MainParams>;
