import { createSelector } from 'reselect';
import type { Card } from '@core/api/types';
import { createHasFailedSelector, createIsFetchingSelector } from '@core/store/status';
import type { RootState } from '@/store/state';
import type { MarketState } from './reducer';

type State = Pick<RootState, 'market'>;

/** Cards have common fields and those that `extra` picks. Cards without data are left out. */
const createCardsSelector = <Extra extends object>(
  list: keyof MarketState,
  extra: (data: NonNullable<Card['data']>) => Extra,
) =>
  createSelector([({ market }: State) => market[list]], (cards) =>
    cards?.flatMap(({ id, data }) =>
      data
        ? { id, title: data.title, image: data.image, redirectUrl: data.redirect_url, ...extra(data) }
        : [],
    ),
  );

export const storeSelector = {
  getMarketDevices: createCardsSelector('store', ({ manufacturer, description }) => ({
    manufacturer,
    description,
  })),
  isFetchingDevices: createIsFetchingSelector('STORE'),
  hasFailed: createHasFailedSelector('STORE'),
};

export const amenitiesSelector = {
  getAmenities: createCardsSelector('amenities', ({ category, discount_description: discountDesc }) => ({
    category,
    discountDesc,
  })),
  isFetchingAmenities: createIsFetchingSelector('AMENITIES'),
  hasFailed: createHasFailedSelector('AMENITIES'),
};

export const grouponSelector = {
  getGrouponDeals: createCardsSelector('groupon', ({ discount_description: description }) => ({
    description,
  })),
  isFetchingDeals: createIsFetchingSelector('GROUPON'),
  hasFailed: createHasFailedSelector('GROUPON'),
};
