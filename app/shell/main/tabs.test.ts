import type { MobileSettings } from '@core/api/types';
import { createTabRoutes, getInitialTab } from './tabs';

const everything: MobileSettings = {
  tolva_smart_allowed: true,
  community_feed: true,
  chat: true,
  groupon_marketplace: true,
};
const payer: MobileSettings = { experience: 'payment_only', default: 'payment' };

test.each<[settings: MobileSettings, tabs: string, first: string]>([
  [{}, 'Property', 'Property'],
  [everything, 'Home Community Property Chat Market', 'Home'],
  [{ ...everything, default: 'tolva_smart' }, 'Home Community Property Chat Market', 'Home'],
  [{ ...everything, default: 'payment' }, 'Home Community Property Chat Market', 'Property'],
  [{ ...everything, default: 'device_marketplace' }, 'Home Community Property Chat Market', 'Market'],
  [{ community_feed: true, default: 'chat' }, 'Community Property', 'Community'],
  [{ tolva_smart: true, device_marketplace: true }, 'Property Market', 'Property'],
  [payer, 'Payments', 'Payments'],
  [{ ...payer, ...everything }, 'Payments Notifications Market', 'Payments'],
])('%j has the tabs %s and starts on %s', (settings, tabs, first) => {
  const routes = createTabRoutes(settings, settings.experience === 'payment_only');
  expect(routes.map(({ name }) => name).join(' ')).toBe(tabs);
  expect(getInitialTab(routes, settings)).toBe(first);
});
