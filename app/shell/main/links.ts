import type { MobileSettings } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';
import { paymentsLinks } from '@/payments/routes';
import { amenitiesLinks, amenitiesNewLinks } from '@/property/amenities/routes';
import { checklistLinks } from '@/property/checklist/routes';
import { createPropertyLinks } from '@/property/routes';
import { smartLinks } from '@/smart/routes';
import { chatLinks, notificationsLinks } from '@/social/chat/routes';
import { communityLinks } from '@/social/community/routes';
import { marketLinks } from '@/social/market/routes';
import { appSettingsLinks, profileLinks, usersLinks } from '../account/routes';
import type { MainParams, PropertyTabParams, TabParams } from './routes';
import { createTabRoutes } from './tabs';

const createPropertyTabLinks = (settings: MobileSettings): StackLinks<PropertyTabParams> => ({
  initialRouteName: 'Property',
  screens: {
    Property: { path: '', ...createPropertyLinks(settings) },
    // If rent is paid on a web page, this address opens the portal, which has a tile that leads there.
    Payments: settings.payment && !settings.native_payment ? {} : { path: 'payments', ...paymentsLinks },
    Amenities: { path: 'amenities', ...amenitiesLinks },
    AmenitiesNew: { path: 'amenities-new', ...amenitiesNewLinks },
    Mimo: settings.move_in_checklist ? { path: 'mimo', ...checklistLinks } : {},
  },
});

const createTabLinks = (settings: MobileSettings): StackLinks<TabParams>['screens'] => ({
  Home: { path: 'smart', ...smartLinks },
  Community: { path: 'community', ...communityLinks },
  Property: { path: 'property', ...createPropertyTabLinks(settings) },
  Chat: { path: 'chat', ...chatLinks },
  Market: { path: 'market', ...marketLinks },
  Payments: { path: 'payments', ...paymentsLinks },
  Notifications: { path: 'notifications', ...notificationsLinks },
});

/**
 * Every screen that this resident has, with its address. Links, notifications and `navigation.navigate` all use this
 * table.
 */
export function createScreenTable(settings: MobileSettings, isPaymentOnly: boolean) {
  const tabLinks = createTabLinks(settings);
  const tabs = createTabRoutes(settings, isPaymentOnly).map(({ name }) => [name, tabLinks[name]]);
  const links = {
    initialRouteName: 'DrawerNavigator', // so that "back" has a screen to go to
    screens: {
      DrawerNavigator: {
        path: '',
        screens: { BottomTab: { path: '', screens: Object.fromEntries(tabs) } },
      },
      AppSettingsNavigator: { path: 'settings', ...appSettingsLinks },
      ProfileNavigator: { path: 'profile', ...profileLinks },
      SimpleProfile: {},
      UserProfile: {},
      ...(!isPaymentOnly && {
        UsersNavigator: { path: 'users', ...usersLinks },
        Documents: 'documents',
      }),
    },
  } satisfies { initialRouteName: keyof MainParams; screens: Partial<StackLinks<MainParams>['screens']> };
  return links;
}
