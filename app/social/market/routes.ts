import type { StackLinks } from '@/navigation/routes';

export type MarketParams = {
  Market: undefined;
  Store: undefined;
  Amenities: undefined;
  Groupon: undefined;
  DeviceStoreWarning: undefined;
};

export const marketLinks: StackLinks<MarketParams> = {
  initialRouteName: 'Market',
  screens: { Market: '', Store: 'devices', Amenities: 'discounts', Groupon: 'deals', DeviceStoreWarning: {} },
};
