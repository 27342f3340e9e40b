import type { MobileSettings } from '@core/api/types';
import type { LazyView } from '@core/views/loading/lazyView';
import { hasMarket } from '@/store/setup/features';
import { features } from '@/vocabulary/appConstants';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';
import { lazyScreen } from '@/navigation/lazyScreen';
import type { PropertyTabParams, ScreenName, TabName } from './routes';
import { stackOf } from './stackOf';
import { ChatTabContainer, NotificationsTabContainer, type TabIcon } from './Tab';

export type TabRoute = {
  name: TabName;
  label: string;
  icon: TabIcon;
  /** For an icon that also shows whether something is unread. */
  Icon?: typeof ChatTabContainer;
  /** Logged at every press, also when the tab is shown already. */
  event: TrackingEvent;
  isOn: (settings: MobileSettings) => boolean;
  /** The feature's stack: `lazyScreen(() => import('@/smart/SmartNavigator'))`. */
  screen: LazyView<object>;
  /** Screens that keep the tab bar although they aren't the first one of their tab. */
  keepsBarOver?: readonly ScreenName[];
};

const payments = lazyScreen(() => import('@/payments/PaymentsNavigator'));

const market: TabRoute = {
  name: 'Market',
  label: 'Marketplace',
  icon: 'market',
  event: 'MARKETPLACE_TAB_CLICKED',
  isOn: hasMarket,
  screen: lazyScreen(() => import('@/social/market/MarketNavigator')),
  keepsBarOver: ['Store', 'Amenities', 'Groupon'],
};

const fullTabs: readonly TabRoute[] = [
  {
    name: 'Home',
    label: 'Smart Home',
    icon: 'smart',
    event: 'SMART_TAB_CLICKED',
    isOn: (settings) => !!settings.tolva_smart_allowed,
    screen: lazyScreen(() => import('@/smart/SmartNavigator')),
    keepsBarOver: ['History', 'Schedule'],
  },
  {
    name: 'Community',
    label: 'Community',
    icon: 'community',
    event: 'COMMUNITY_TAB_CLICKED',
    isOn: (settings) => !!settings.community_feed,
    screen: lazyScreen(() => import('@/social/community/CommunityNavigator')),
  },
  {
    name: 'Property',
    label: 'My Property',
    icon: 'property',
    event: 'PROPERTY_TAB_CLICKED',
    isOn: () => true,
    screen: stackOf<PropertyTabParams>({
      Property: lazyScreen(() => import('@/property/PropertyNavigator')),
      Payments: payments,
      Amenities: lazyScreen(() => import('@/property/amenities/requests/AmenitiesNavigator')),
      AmenitiesNew: lazyScreen(() => import('@/property/amenities/reservations/AmenitiesNewNavigator')),
      Mimo: lazyScreen(() => import('@/property/checklist/ChecklistNavigator')),
    }),
  },
  {
    name: 'Chat',
    label: 'Chat',
    icon: 'chat',
    Icon: ChatTabContainer,
    event: 'CHAT_TAB_CLICKED',
    isOn: (settings) => !!settings.chat,
    screen: lazyScreen(() => import('@/social/chat/ChatNavigator')),
  },
  market,
];

const paymentOnlyTabs: readonly TabRoute[] = [
  {
    name: 'Payments',
    label: 'Payments',
    icon: 'payments',
    event: 'PAYMENTS_TAB_CLICKED',
    isOn: () => true,
    screen: payments,
  },
  {
    name: 'Notifications',
    label: 'Notifications',
    icon: 'chat',
    Icon: NotificationsTabContainer,
    event: 'CHAT_NOTIFICATIONS_CLICKED',
    isOn: (settings) => !!settings.chat,
    screen: lazyScreen(() => import('@/social/chat/NotificationsNavigator')),
  },
  market,
];

export function createTabRoutes(settings: MobileSettings, isPaymentOnly: boolean): TabRoute[] {
  return (isPaymentOnly ? paymentOnlyTabs : fullTabs).filter((tab) => tab.isOn(settings));
}

const tabOfFeature: Partial<Record<string, TabName>> = {
  [features.ACCESS_CODE]: 'Property',
  [features.RESERVATION]: 'Property',
  [features.WORK_ORDER]: 'Property',
  [features.PAYMENT]: 'Property',
  [features.MOVE_IN_CHECKLIST]: 'Property',
  [features.CHAT]: 'Chat',
  [features.GROUPON_MARKETPLACE]: 'Market',
  [features.DEVICE_MARKETPLACE]: 'Market',
  [features.SERVICE_MARKETPLACE]: 'Market',
  [features.COMMUNITY_FEED]: 'Community',
};

/** The tab of the property's default feature, when it is there; otherwise the first one. */
export function getInitialTab(tabs: readonly TabRoute[], settings: MobileSettings): TabName | undefined {
  const wanted = tabOfFeature[settings.default ?? ''];
  return (tabs.find((tab) => tab.name === wanted) ?? tabs[0])?.name;
}
