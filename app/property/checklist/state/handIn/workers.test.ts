import type { IntegratedWorkOrderAnswer, MobileSettings } from '@core/api/types';
import { authAction } from '@/store/authorization/actions';
import { setupAction } from '@/store/setup/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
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
    if (method === 'GET') return { body: { checklistStatus: 'In Progress' } };
    const { optionName = '', selectedAttributeName = '' } = JSON.parse(body);
    sent.push(`${method} ${url.replace('/checklist/', '')} ${optionName} ${selectedAttributeName}`.trim());
    return failures.includes(sent.length) ? { status: 500 } : { body: { issues } };
  });
  const app = await startApp();
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setup());
  await until(() => app.getState().setup.completed);

  /** Returns the message that the resident gets, or `undefined` when the follow-up questions open. */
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

test('after a failure the next press hands the checklist in', async () => {
  const { press, sent } = await startSignedIn({ settings: { payment: true }, failures: [2] });
  expect(await press(sign)).toMatch(/^Unable to save signature\. Error: /);
  expect(await press(sign)).toBe('Success!');
  expect(sent).toEqual([signed, completed, signed, completed]);
});

test('answers go once, and those that were changed since again: the office goes by the last one', async () => {
  const { press, sent } = await startSignedIn({ settings: { work_order: true }, failures: [4, 6, 7] });
  const answer = (optionName: string, selectedAttributeName: string): IntegratedWorkOrderAnswer => ({
    residentChecklistId: 7,
    optionName,
    selectedAttributeName,
    selectedAttributeId: '',
  });
  const finish = (mayEnter: string) =>
    press(handInAction.answerFollowUp(7, [answer('room', 'Den'), answer('enter', mayEnter)]));

  expect(await finish('No')).toMatch(/^Unable to save work order\. Error: /);
  expect(await finish('Yes')).toMatch(/^Unable to save work order\. Error: /);
  expect(await finish('No')).toMatch(/It may have gone through anyway\. Please check/);
  expect(await finish('No')).toBe('Success!');
  const question = 'POST ResidentIntegratedWOQuestions';
  expect(sent).toEqual([
    ...[`${question} room Den`, completed, `${question} enter No`, completed],
    ...[`${question} enter Yes`, completed],
    `${question} enter No`,
    ...[`${question} enter No`, completed],
  ]);
});

test('a property that turns out to ask nothing is told once', async () => {
  const { press, sent } = await startSignedIn({ settings: { work_order: true } });
  expect(await press(handInAction.answerFollowUp(7, []))).toBe('Success!');
  expect(sent).toEqual([completed]);
});
