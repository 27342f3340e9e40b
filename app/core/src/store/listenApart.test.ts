import { createStore } from 'redux';
import { listenApart } from './listenApart';

test('a listener that fails stops neither the others nor whoever made the change', () => {
  const store = listenApart(createStore((count: number = 0) => count + 1));
  const other = jest.fn();
  store.subscribe(() => {
    throw new Error('Not a colour');
  });
  const stop = store.subscribe(other);
  store.dispatch({ type: 'ANY' });
  stop();
  store.dispatch({ type: 'ANY' });
  expect(other).toHaveBeenCalledTimes(1);
});
