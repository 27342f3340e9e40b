import type { Answer, Received } from '@core/api/testServer';
import { createHasFailedSelector } from '@core/store/status';
import { authAction } from '@/store/authorization/actions';
import { setupAction } from '@/store/setup/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { mimoAction } from './actions';

const hasFailed = createHasFailedSelector('CHECKLIST_INFO');

/** `answerInfo` answers requests for the property's record. */
async function signIn(answerInfo: () => Answer) {
  const { startApp, server } = await createTestPhone(({ url }: Received) => {
    if (url.startsWith('/checklist/'))
      return { body: url.endsWith('true') ? { id: 7, checklistStatus: 'Not Started' } : {} };
    if (url.endsWith('/info')) return answerInfo();
    if (url.startsWith('/units/')) return { body: { id: 201, property: { id: 11 } } };
    return { body: { move_in_checklist: true } };
  });
  const app = await startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setup());
  const countReads = () => server.received.filter(({ url }) => url.includes('checkAndSave=true')).length;
  return { ...app, countReads };
}

test('the first sign-in has its checklist before a screen asks, though the first answer about a nameless property fails', async () => {
  const answers = [{ status: 500 }];
  const { getState, countReads } = await signIn(() => answers.pop() ?? { body: {} });
  await until(() => getState().property.mimo?.id === 7);
  await new Promise((settled) => setTimeout(settled, 50));
  expect(countReads()).toBe(1);
});

test('a property that could not be read is read when a screen asks again', async () => {
  let info: Answer = { status: 500 };
  const app = await signIn(() => info);
  await until(() => hasFailed(app.getState()));
  expect(app.messages).toEqual([]); // the resident didn't ask for it
  info = { body: { pms: 'domivo' } };
  app.dispatch(mimoAction.fetchChecklistInfo());
  await until(() => app.getState().property.mimo?.id === 7);
});
