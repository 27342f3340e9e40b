import type { Card } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';

export const storeAction = createFetchActions<'STORE', Card[]>('STORE');
export const amenitiesAction = createFetchActions<'AMENITIES', Card[]>('AMENITIES');
export const grouponAction = createFetchActions<'GROUPON', Card[]>('GROUPON');

export type MarketAction =
  ActionsOf<typeof storeAction> | ActionsOf<typeof amenitiesAction> | ActionsOf<typeof grouponAction>;
