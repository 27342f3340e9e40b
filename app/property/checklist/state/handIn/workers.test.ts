import type { IntegratedWorkOrderAnswer, MobileSettings } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { setupAction } from '@/store/setup/actions';
import { createTestPhone, signInOf, until } from '@/store/root/testPhone';
import { handInAction } from './actions';

type Case = {
  settings: MobileSettings;
  issues?: string;
  /** The numbers of the requests to the checklist service that fail. */
  failures?: number[];
};

async function startSignedIn({ settings, issues, failures = [] }: Case) {
  const sent: string[] = [];
  const { startApp } = await createTestPhone(({ method, url, body }) => {
    if (!url.startsWith('/checklist/')) return { body: settings };
    const { optionName = '', selectedAttributeName = '' } = JSON.parse(body);
    sent.push(`${method} ${url.replace('/checklist/', '')} ${optionName} ${selectedAttributeName}`.trim());
    return failures.includes(sent.length) ? { status: 500 } : { body: { issues } };
  });
  const app = await startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setup());
  await until(() => app.getState().setup.completed);

  /** What the resident is told in the end; nothing when other questions follow. */
  async function press(action: { type: string }) {
    const told = app.messages.length;
    app.dispatch(action);
    app.dispatch(action); // a double tap
    await until(() => app.getState().modal.isVisible || !app.getState().loading.overlayLoading);
    return app.getState().modal.isVisible ? 'Success!' : app.messages[told];
  }
  return { press, sent };
}

const completed = 'PUT ResidentCheckList';
const signed = 'PUT ResidentSignature';
const sign = handInAction.signChecklist(7, 'data:image/png;base64,iVBORw0K');

test.each<[Case, string[], string | undefined]>([
  [{ settings: { work_order: true }, issues: 'Yes' }, [signed], undefined],
  [{ settings: { work_order: true }, issues: 'No' }, [signed, completed], 'Success!'],
  [{ settings: { payment: true }, issues: 'Yes' }, [signed, completed], 'Success!'],
])('a signature with %j', async (given, requests, outcome) => {
  const { press, sent } = await startSignedIn(given);
  expect(await press(sign)).toBe(outcome);
  expect(sent).toEqual(requests);
});

test('a checklist whose repairs are still asked about is not completed by another signature', async () => {
  const { press, sent } = await startSignedIn({ settings: { work_order: true }, issues: 'Yes' });
  await press(sign);
  await press(sign);
  expect(sent).toEqual([signed, signed]);
});

test('a signature that has arrived is not sent again when the checklist could not be completed', async () => {
  const { press, sent } = await startSignedIn({ settings: { payment: true }, failures: [2] });
  expect(await press(sign)).toMatch(/^Unable to save signature\. Error: /);
  expect(await press(sign)).toBe('Success!');
  expect(sent).toEqual([signed, completed, completed]);
});

test('after a failure the answers go on where it happened, and one that was changed is sent again', async () => {
  const { press, sent } = await startSignedIn({ settings: { work_order: true }, failures: [4, 5] });
  const answer = (optionName: string, selectedAttributeName: string): IntegratedWorkOrderAnswer => ({
    residentChecklistId: 7,
    optionName,
    selectedAttributeName,
    selectedAttributeId: '',
  });
  const finish = (room: string) =>
    press(handInAction.answerFollowUp(7, [answer('room', room), answer('pets', ''), answer('when', 'noon')]));

  expect(await finish('Den')).toMatch(/^Unable to save work order\. Error: /);
  expect(await finish('Den')).toMatch(/^Unable to save work order\. Error: /);
  expect(await finish('Attic')).toBe('Success!');
  const question = 'POST ResidentIntegratedWOQuestions';
  expect(sent).toEqual([
    ...[`${question} room Den`, completed, `${question} pets`, completed],
    completed,
    ...[`${question} room Attic`, completed, completed, `${question} when noon`, completed],
  ]);
});

test('a property that turns out to ask nothing is told once', async () => {
  const { press, sent } = await startSignedIn({ settings: { work_order: true } });
  expect(await press(handInAction.answerFollowUp(7, []))).toBe('Success!');
  expect(sent).toEqual([completed]);
});
