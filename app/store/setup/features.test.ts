import type { MobileSettings } from '@core/api/types';
import { getEnabledFeatures } from './features';

const everything: MobileSettings = {
  chat: true,
  groupon_marketplace: true,
  work_order: true,
  tolva_smart: true,
  tolva_smart_allowed: true,
  community_feed: true,
};

test.each<[MobileSettings, string[]]>([
  [everything, ['chat', 'market', 'property', 'smart', 'community']],
  [{ ...everything, experience: 'payment_only' }, ['chat', 'market']],
  [{ experience: 'payment_only', payment: true }, []],
  [{ payment: true }, ['property']],
  [{ amenities: true }, ['amenities']],
  [{ move_in_checklist: true }, ['property']],
  [{ visitor_registration: true }, ['property']],
  [{ tolva_smart: true, tolva_smart_allowed: false }, []],
  [{}, []],
])('%j starts the workers of %j', (settings, names) => {
  expect(getEnabledFeatures(settings)).toEqual(names);
});
