import { authAction } from '@/store/authorization/actions';
import { createTestPhone, signInOf, until } from '@/root/testPhone';
import { setupAction } from '@/store/setup/actions';
import { fieldOf, textsAction } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';

const photo = { uri: 'data:image/png;base64,AA==', name: 'tap.png', type: 'image/png' };

test('a work order whose answer got lost is filed once, and the resident hears that its photos are missing', async () => {
  const orders: object[] = [];
  const phone = await createTestPhone(({ method, url, body }) => {
    if (!url.endsWith('/work_order')) return { body: {} };
    if (method === 'GET') return { body: orders };
    // The service trims messages, and its history has no ids.
    orders.push({ message: JSON.parse(body).message.trim(), reported_date: new Date().toISOString() });
    return undefined;
  });
  const app = await phone.startApp();
  const { submitWorkOrder } = await import('./submitWorkOrder');
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setupSuccess({ work_order_api_url: phone.server.origin }));
  app.dispatch(textsAction.writeDraft(fieldOf.workOrder, 'The tap drips. '));
  const submit = () => app.run(submitWorkOrder, { message: 'The tap drips. ', options: [], photos: [photo] });
  expect(await submit()).toBe('done');
  expect(orders).toHaveLength(1);
  expect(app.getState().modal.subText).toMatch(/^Your work order has been created, but its photos/);
  await app.close();
  expect(phone.stored()).not.toContain('drips'); // a description may hold a door code
});

test('a photo that meets a poor connection is sent again by itself, and one that is refused holds back no other', async () => {
  const answers = [{ status: 400 }, undefined, { body: {} }];
  const phone = await createTestPhone(({ method, url }) => {
    if (url.endsWith('/upload')) return answers.shift();
    if (!url.endsWith('/work_order')) return { body: {} };
    return { body: method === 'GET' ? [] : { id: 4 } };
  });
  const app = await phone.startApp();
  const { submitWorkOrder } = await import('./submitWorkOrder');
  app.dispatch(authAction.saveAuth(...signInOf('Ada')));
  app.dispatch(setupAction.setupSuccess({ work_order_api_url: phone.server.origin }));
  const other = { ...photo, name: 'sink.png' };
  const submitted = app.run(submitWorkOrder, { message: 'Tap', options: [], photos: [photo, other] });
  await until(() => answers.length === 1);
  const connect = setInterval(() => app.dispatch({ type: 'ON_INTERNET_RECONNECTED' }), 50);
  const outcome = await submitted;
  clearInterval(connect);
  expect(outcome).toEqual({ id: 4, photos: [other] });
  expect(answers).toEqual([]);
  expect(app.messages).toEqual([expect.stringContaining('some photos were not sent')]);
});

test('the text of a work order waits on the phone until it has arrived', async () => {
  let answer: object = { status: 400 };
  const phone = await createTestPhone(({ method, url }) => {
    if (!url.endsWith('/work_order')) return { body: {} };
    return method === 'GET' ? { body: [] } : answer;
  });
  const first = await phone.startApp();
  first.dispatch(authAction.saveAuth(...signInOf('Ada')));
  first.dispatch(textsAction.writeDraft(fieldOf.workOrder, 'The tap drips.'));
  await first.close(); // while it was being sent

  const second = await phone.startApp();
  const { submitWorkOrder } = await import('./submitWorkOrder');
  second.dispatch(setupAction.setupSuccess({ work_order_api_url: phone.server.origin }));
  const getWritten = () => textsSelector.getDraft(second.getState(), fieldOf.workOrder).words;
  const submit = async (message: string) => {
    await second.run(submitWorkOrder, { message, options: [], photos: [] });
    return getWritten();
  };
  expect(await submit(getWritten())).toBe('The tap drips.');
  second.dispatch(textsAction.writeDraft(fieldOf.workOrder, 'The next one')); // while the first is being sent
  expect(await submit('The tap drips.')).toBe('The tap drips.\nThe next one');
  expect(await submit('The tap drips.')).toBe('The tap drips.\nThe next one'); // it is there already
  answer = { body: { id: 4 } };
  expect(await submit(getWritten())).toBe('');
});

test.each([
  ['empties its form', true],
  ['is not sent again, though it arrives late,', false],
])('a work order during which the app was closed %s when the form opens', async (_, isThere) => {
  const orders: object[] = [];
  const message = 'The tap drips.';
  let sent = 0;
  const phone = await createTestPhone(({ method, url }) => {
    if (!url.endsWith('/work_order')) return { body: {} };
    if (method === 'GET') return { body: orders };
    sent++;
    first.kill(); // before the answer comes
    return { body: { id: 4 } };
  });
  const first = await phone.startApp();
  const { submitWorkOrder } = await import('./submitWorkOrder');
  first.dispatch(authAction.saveAuth(...signInOf('Ada')));
  first.dispatch(setupAction.setupSuccess({ work_order_api_url: phone.server.origin }));
  first.dispatch(textsAction.writeDraft(fieldOf.workOrder, message));
  await first.run(submitWorkOrder, { message, options: [], photos: [] });

  const second = await phone.startApp();
  const later = await import('./submitWorkOrder');
  second.dispatch(setupAction.setupSuccess({ work_order_api_url: phone.server.origin }));
  const getWritten = () => textsSelector.getDraft(second.getState(), fieldOf.workOrder).words;
  const arrive = () => orders.push({ message, reported_date: '2026-03-01' });
  if (isThere) arrive();
  await second.run(later.followWorkOrder);
  expect(getWritten()).toBe(isThere ? '' : message);
  if (isThere) return;
  arrive();
  await second.run(later.submitWorkOrder, { message, options: [], photos: [] });
  expect([sent, getWritten()]).toEqual([1, '']);
});
