import { createStore } from 'redux';
import { sentry } from '@core/services/sentry';
import { authAction } from '@/store/authorization/actions';
import { setupSentryData } from './errorReports';
import { rootReducer } from './rootReducer';
import { signInOf } from './testPhone';

const user = jest.spyOn(sentry, 'setUser');
const extras = jest.spyOn(sentry, 'setExtras');
const processor = jest.spyOn(sentry, 'addEventProcessor');

test('reports tell who is signed in, without a token and without the resident before', () => {
  const store = createStore(rootReducer);
  store.dispatch(authAction.saveAuth(...signInOf('Ada')));
  setupSentryData(store);
  const report = () => processor.mock.calls[0]?.[0]({ extra: { other: 1 } });
  expect(user).toHaveBeenLastCalledWith('id of Ada', 'Ada@example.com', '');
  expect(report()).toMatchObject({ extra: { other: 1, state: { authorization: { id: 'id of Ada' } } } });
  expect(JSON.stringify([report(), extras.mock.calls])).not.toMatch(/(token|refresh|chat|pay) of Ada/);

  store.dispatch(authAction.deauth());
  expect(user).toHaveBeenLastCalledWith('-1', '', '');
  expect(JSON.stringify([report(), extras.mock.lastCall])).not.toMatch(/Ada/);
});
