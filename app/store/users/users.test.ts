import type { Answer, Received } from '@core/api/testServer';
import { authAction } from '../authorization/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { usersAction } from './actions';
import { usersSelector } from './selectors';

async function startSignedIn(answer: (request: Received) => Answer) {
  const phone = await createTestPhone(answer);
  const app = await phone.startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  return app;
}

test('the users of the unit are listed by the best name there is, also when a refresh fails', async () => {
  let answer: Answer = {
    body: [
      { id: 3, name: 'Ada', email: 'ada@example.com' },
      { id: 1, name: '', email: 'bo@example.com' },
      { id: 2, username: 'cy' },
    ],
  };
  const app = await startSignedIn(() => answer);
  const getRows = () => usersSelector.getUsersData(app.getState()).map(({ text }) => text);
  app.dispatch(usersAction.fetchUsers(4));
  expect(usersSelector.isFetchingUsers(app.getState())).toBe(true);
  await until(() => !usersSelector.isFetchingUsers(app.getState()));
  expect(getRows()).toEqual(['Ada', 'bo@example.com', 'cy']);

  answer = { status: 500 };
  app.dispatch(usersAction.refreshUsers(4));
  expect(usersSelector.isRefreshingUsers(app.getState())).toBe(true);
  await until(() => !usersSelector.isRefreshingUsers(app.getState()));
  expect(getRows()).toHaveLength(3);
});
