import { getInitialState } from '@core/store/wrappers';
import { grouponAction } from './actions';
import { marketReducer } from './reducer';
import { grouponSelector } from './selectors';

test('a deal is described by its discount, and a new list takes the place of the old one', () => {
  const { fetchGrouponSuccess } = grouponAction;
  const data = { title: 'Pizza', description: 'Round', discount_description: 'Half price' };
  const old = marketReducer(getInitialState(marketReducer), fetchGrouponSuccess([{ id: 1, data }]));
  const state = { market: marketReducer(old, fetchGrouponSuccess([{ id: 2, data }, { id: 3 }])) };
  expect(grouponSelector.getGrouponDeals(state)).toMatchObject([
    { id: 2, title: 'Pizza', description: 'Half price' },
  ]);
});
