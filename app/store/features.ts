import type { MobileSettings } from '@core/api/types';
import type { WorkerGroup } from './effects';

type Feature = {
  isOn: (settings: MobileSettings) => boolean | undefined;
  /** `async () => (await import('@/social/chat/workers')).chatWorkers` */
  load: () => Promise<WorkerGroup>;
  /** Also for residents who only pay here. */
  forPaymentOnly?: boolean;
};

/** The workers that run only where the property offers their feature. They load when that is known. */
const features: Feature[] = [];

export function getEnabledFeatures(settings: MobileSettings): Feature[] {
  const isPaymentOnly = settings.experience === 'payment_only';
  return features.filter(({ isOn, forPaymentOnly }) => isOn(settings) && (forPaymentOnly || !isPaymentOnly));
}
