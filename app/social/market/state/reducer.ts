import type { Card } from '@core/api/types';
import type { MarketAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    market: MarketState;
  }
  interface SliceActions {
    market: MarketAction;
  }
}

/** Lists are `undefined` until they have loaded. */
export type MarketState = {
  /** Devices to buy. */
  store?: Card[];
  /** Discounts of other businesses. */
  amenities?: Card[];
  /** Local deals. */
  groupon?: Card[];
};

const initialState: MarketState = {};

export function marketReducer(state = initialState, action: MarketAction): MarketState {
  switch (action.type) {
    case 'FETCH_STORE_SUCCESS':
      return { ...state, store: action.payload };
    case 'FETCH_AMENITIES_SUCCESS':
      return { ...state, amenities: action.payload };
    case 'FETCH_GROUPON_SUCCESS':
      return { ...state, groupon: action.payload };
    default:
      return state;
  }
}
