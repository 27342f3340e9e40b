import type { WorkerGroup } from '@/store/effects';
import type { FeatureName } from '@/store/setup/features';

/** The workers of the features that a property can switch on. Their code is loaded only if it does. */
export const loadFeature: Record<FeatureName, () => Promise<WorkerGroup>> = {
  chat: async () => (await import('@/social/chat/state/workers')).chatWorkers,
  market: async () => (await import('@/social/market/state/workers')).marketWorkers,
  property: async () => (await import('@/property/state/workers')).propertyWorkers,
  smart: async () => (await import('@/smart/state/workers')).smartWorkers,
  community: async () => (await import('@/social/community/state/workers')).communityWorkers,
  amenities: async () => (await import('@/property/amenities/state/workers')).amenityWorkers,
};
