import type { FeatureSwitch, MobileSettings } from '@core/api/types';

export type FeatureName = 'chat' | 'market' | 'property' | 'smart' | 'community' | 'amenities';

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

const isOn: Record<FeatureName, (settings: MobileSettings) => boolean | undefined> = {
  chat: (settings) => settings.chat,
  market: hasMarket,
  property: (settings) => propertySwitches.some((name) => settings[name]),
  smart: (settings) => settings.tolva_smart && settings.tolva_smart_allowed,
  community: (settings) => settings.community_feed,
  amenities: (settings) => settings.amenities,
};

const forPaymentOnly: readonly FeatureName[] = ['chat', 'market'];

/** The features that the property offers this resident, and whose workers therefore run. */
export function getEnabledFeatures(settings: MobileSettings): FeatureName[] {
  const features =
    settings.experience === 'payment_only' ? forPaymentOnly : (Object.keys(isOn) as FeatureName[]);
  return features.filter((name) => isOn[name](settings));
}
