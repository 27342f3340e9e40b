import type { FeatureSwitch, MobileSettings } from '@core/api/types';
import type { WorkerGroup } from './effects';

export type FeatureName = 'chat' | 'market' | 'property' | 'smart' | 'community' | 'amenities';
type Feature = {
  name: FeatureName;
  isOn: (settings: MobileSettings) => boolean | undefined;
  /** Also for residents who only pay here. */
  forPaymentOnly?: boolean;
  load?: () => Promise<WorkerGroup>;
};

export const hasMarket = (settings: MobileSettings): boolean =>
  !!(settings.device_marketplace || settings.service_marketplace || settings.groupon_marketplace);

const propertySwitches: readonly FeatureSwitch[] = [
  'work_order',
  'payment',
  'reservation',
  'access_code',
  'move_in_checklist',
  'pet_registration',
  'vehicle_registration',
  'visitor_registration',
];

/** The workers that run only where the property offers their feature. They load when that is known. */
const features: readonly Feature[] = [
  {
    name: 'chat',
    isOn: (settings) => settings.chat,
    forPaymentOnly: true,
    load: async () => (await import('@/social/chat/state/workers')).chatWorkers,
  },
  {
    name: 'market',
    isOn: hasMarket,
    forPaymentOnly: true,
    load: async () => (await import('@/social/market/state/workers')).marketWorkers,
  },
  {
    name: 'property',
    isOn: (settings) => propertySwitches.some((name) => settings[name]),
    load: async () => (await import('@/property/state/workers')).propertyWorkers,
  },
  {
    name: 'smart',
    isOn: (settings) => settings.tolva_smart && settings.tolva_smart_allowed,
    load: async () => (await import('@/smart/state/workers')).smartWorkers,
  },
  {
    name: 'community',
    isOn: (settings) => settings.community_feed,
    load: async () => (await import('@/social/community/state/workers')).communityWorkers,
  },
  {
    name: 'amenities',
    isOn: (settings) => settings.amenities,
    load: async () => (await import('@/property/amenities/state/workers')).amenityWorkers,
  },
];

export function getEnabledFeatures(settings: MobileSettings): Feature[] {
  const isPaymentOnly = settings.experience === 'payment_only';
  return features.filter(({ isOn, forPaymentOnly }) => isOn(settings) && (forPaymentOnly || !isPaymentOnly));
}
