import { applyMiddleware, createStore, type Middleware } from 'redux';
import { authAction } from '@/store/authorization/actions';
import { rootReducer } from '@/root/rootReducer';
import { followSignIns } from './startUp';

jest.mock('./main/ThemedMainNavigatorContainer', () => ({}));

test('asks anew for every resident who signs in, but not when tokens are renewed', () => {
  const asked: unknown[] = [];
  const watch: Middleware = () => (next) => (action) => {
    if (typeof action === 'object' && action && 'type' in action && action.type === 'SETUP')
      asked.push(action);
    return next(action);
  };
  const store = createStore(rootReducer, applyMiddleware(watch));
  followSignIns(store, { getState: () => ({ bootstrapped: true }), subscribe: () => () => undefined });

  const signIn = authAction.saveAuth({}, { id: 1, id_token: 'token', refresh_token: 'refresh' });
  store.dispatch(signIn);
  store.dispatch(signIn);
  expect(asked).toHaveLength(1);
  store.dispatch(authAction.deauth());
  store.dispatch(signIn);
  expect(asked).toHaveLength(2);
});
