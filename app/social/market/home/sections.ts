import type { MobileSettings } from '@core/api/types';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';
import type { MarketParams } from '../routes';

export type Section = {
  screen: Extract<keyof MarketParams, 'Store' | 'Amenities' | 'Groupon'>;
  event: TrackingEvent;
  title: string;
  action: string;
  description: string;
};

const sections: readonly (Section & { isOn: (settings: MobileSettings) => boolean | undefined })[] = [
  {
    isOn: (settings) => settings.device_marketplace,
    screen: 'Store',
    event: 'MARKETPLACE_DEVICE_CLICKED',
    title: 'devices',
    action: 'Visit the Store',
    description: 'Find and purchase Tolva compatible lights, plugs, Alexa devices and more.',
  },
  {
    isOn: (settings) => settings.service_marketplace,
    screen: 'Amenities',
    event: 'MARKETPLACE_RES_DISCOUNT_CLICKED',
    title: 'resident discounts',
    action: 'Exclusive Tolva Resident Discounts',
    description:
      'We have partnerships with best-in-class providers for services like apartment cleaning, dog-walking, and ridesharing.',
  },
  {
    isOn: (settings) => settings.groupon_marketplace,
    screen: 'Groupon',
    event: 'MARKETPLACE_LOCAL_DEAL_CLICKED',
    title: 'local deals',
    action: 'Deals Powered By Groupon',
    description: 'Check out some of the hottest local deals available in your area on Groupon.',
  },
];

export const getSections = (settings: MobileSettings): Section[] =>
  sections.filter(({ isOn }) => isOn(settings));

/** The devices in the store need a hub, and this home has none. */
export const lacksHub = ({ tolva_smart_allowed, tolva_smart }: MobileSettings): boolean =>
  !!tolva_smart_allowed && !tolva_smart;
