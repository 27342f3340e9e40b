import { api, get, partner } from '@core/api';
import { sentry } from '@core/services/sentry';
import { LONGEST_REQUEST_MS } from './apiError';
import { buildAPIUrl, buildApiUrlExcludingEmpty } from './address';
import { anything } from './schema';
import { startTestServer, type Answer } from './testServer';

jest.mock('axios', () => jest.requireActual('axios/dist/node/axios.cjs')); // Axios for Node, to reach a real server
jest.mock('@core/platform/formFile', () => jest.requireActual('@core/platform/formFile.web'));

let server: Awaited<ReturnType<typeof startTestServer>>;
let answer: Answer;

beforeAll(async () => {
  server = await startTestServer(() => answer);
  const { origin } = server;
  api.configure({
    appVersion: '1.2.3',
    appType: '',
    apiUrl: `${origin}/api`,
    paymentUrl: `${origin}/pay/`,
    paymentStatusUrl: '',
    nextAutoPayUrl: '',
    autoPayFlowUrl: '',
    mimoUrl: `${origin}/mimo/`,
    amenitiesUrl: `${origin}/amenities`,
  });
});
afterAll(() => server.close());
beforeEach(() => {
  server.received.length = 0;
  answer = { body: [] };
});

const lastRequest = () => server.received.at(-1);

test.each<[string, () => Promise<unknown>, string]>([
  [
    'an id that holds a path',
    () => api.getUser('1/../2?a=b#c'),
    '/api/users/1%2F..%2F2%3Fa%3Db%23c?with_pms=true',
  ],
  ['a token from a link', () => api.checkActivationToken('a/b c'), '/api/users/check_token/a%2Fb%20c'],
  [
    'a query value',
    () => api.getUsers('7&roles=staff'),
    '/api/users?unit_id=7%26roles%3Dstaff&roles=resident&status=current',
  ],
  ['a thread id', () => api.likePost(42), '/api/community/NDI=/like'],
  ['a thread id whose Base64 holds a slash', () => api.likePost('???'), '/api/community/Pz8%2F/like'],
  [
    'a room name',
    () => api.deleteMimoRoom(5, 'Bed/Bath 1'),
    '/mimo/ResidentCheckListTemplate/delete/room/5/Bed%2FBath%201',
  ],
  [
    'names in a query, one of them unknown',
    () => api.getMimoChecklistInfo(1, 2, 3, undefined, 'Oak & Elm', false),
    '/mimo/ResidentCheckList/2/1/3?propertyName=Oak%20%26%20Elm&checkAndSave=false',
  ],
  [
    'a query of the amenities',
    () => api.getReservations({ propertyId: 2, minDate: '', limit: 1 }),
    '/amenities/reservation/?propertyId=2&limit=1',
  ],
  [
    'a service of the property',
    () => api.getWorkOrderCount(`${server.origin}/wo`, 9),
    '/wo/units/9/work_order_count',
  ],
])('writes %s into the address as what it is', async (_case, call, url) => {
  await call();
  expect(lastRequest()?.url).toBe(url);
});

test.each<[string, () => Promise<unknown>]>([
  ['dots alone', () => api.checkActivationToken('..')],
  ['nothing', () => api.deleteVisitor('')],
  ['an absent id', () => api.getUser(undefined)],
  ['no work-order service', () => api.getWorkOrderCount(undefined, 9)],
])('sends no request whose path would hold %s', async (_case, call) => {
  await expect(call()).rejects.toThrow('Something went wrong');
  expect(server.received).toHaveLength(0);
});

test('what a service has no value for is absent, however it says so', async () => {
  answer = { body: [{ thread_id: 1, likes_by: null, user: { name: null } }, null] };
  expect(await api.getMostRecentPosts(1)).toMatchObject({ data: [{ thread_id: 1, user: {} }] });
});

test('no odd value reaches a screen', async () => {
  answer = { body: { first_name: 7, last_name: ['Rivera'], user_metadata: 'none', login: 'alex' } };
  expect(await api.getUser(1)).toEqual({ first_name: '7', login: 'alex' });
  answer = { body: null };
  expect(await api.getUser(1)).toEqual({});
  expect(await api.getPackages(1)).toEqual([]);
  answer = { body: { data: [] } };
  await expect(api.getPackages(1)).rejects.toThrow('Something went wrong');
  await expect(api.getSinglePackage(1)).rejects.toThrow('Something went wrong');
});

test('a checklist keeps its nulls: it is sent back as it came', async () => {
  const item = { id: 2, name: 'Door', description: null, vendor: null };
  const body = { checkListTemplateData: [{ id: 1, category: 'Hall', floor: null, next_level: [item] }] };
  answer = { body };
  expect(await api.getMimoChecklist(1, 2, 3)).toEqual(body);
});

test('the history of devices keeps the form that the server reads', async () => {
  await api.getHistory(3, 2, ['door_lock', 'switch']);
  expect(lastRequest()?.url).toMatch(
    /^\/api\/events\?inserted_at%20%3E%20\d{4}-\d\d-\d\dT00:00:00\.000Z&exclude_event_codes=0,3,4,100,[\d,]+,20003&unit_id=3&page=2&page_size=50&device_type=door_lock,switch$/,
  );
  await api.getHistory(3, 1);
  expect(lastRequest()?.url).toMatch(/&page=1&page_size=50&$/);
});

test('addresses from a record leave out what has no value', () => {
  expect(buildAPIUrl('b', { a: 1, b: undefined, c: null })).toBe('b?a=1&c=null');
  expect(buildAPIUrl('b', 42)).toBe('b/42');
  expect(buildApiUrlExcludingEmpty('b', { a: 0, b: '', c: null, d: 'x' })).toBe('b/?a=0&d=x');
  expect(buildApiUrlExcludingEmpty('b/', {})).toBe('b/');
});

test.each([
  ['nobody’s token', undefined, 'Bearer vobn'],
  ['the empty token', '', 'Bearer'],
  ['a token', 't', 'Bearer t'],
])('%s is sent in the headers that our services expect', async (_case, token, authorization) => {
  await api.checkAuth(token);
  expect(lastRequest()?.headers).toMatchObject({
    authorization,
    'x-api-version': '2',
    'x-client-type': 'unknown',
    'x-client-version': '1.2.3',
  });
});

test('partners are sent no header of ours', async () => {
  await get(anything, partner(`${server.origin}/partner`, { 'x-key': 'k' }));
  const names = Object.keys(lastRequest()?.headers ?? {});
  expect(names).toContain('x-key');
  expect(names.filter((name) => /authorization|x-api|x-client/.test(name))).toEqual([]);
});

test.each<[string, Answer, object]>([
  [
    'the server’s own words',
    { status: 422, body: { friendly_error: 'That code is used up.', error_code: 'used' } },
    { message: 'That code is used up.', statusCode: 422, errorCode: 'used' },
  ],
  ['no body', { status: 500 }, { message: expect.stringContaining('try again later'), statusCode: 500 }],
  ['nothing but a refusal', { status: 403 }, { message: 'The service refused this.', statusCode: 403 }],
  ['a file too big', { status: 413, body: '<html>' }, { message: expect.stringContaining('smaller') }],
  ['no reply', undefined, { message: 'Network error' }],
  ['a page in place of data', { body: '<!doctype html>' }, { message: 'Something went wrong' }],
])('a failure with %s reaches the caller once, without a second request', async (_case, reply, error) => {
  answer = reply;
  await expect(api.getSettings()).rejects.toMatchObject(error);
  expect(server.received).toHaveLength(1);
});

test.each([
  ['nothing', null, []],
  ['a record', {}, 'Something went wrong'],
])('a list that comes as %s gives %j, with or without pages', async (_case, body, outcome) => {
  answer = { body };
  const told = (list: Promise<unknown>) => list.catch(({ message }: Error) => message);
  expect(await told(api.getSurveys())).toEqual(outcome);
  expect(await told(api.getMostRecentPosts(1).then(({ data }) => data))).toEqual(outcome);
});

test('a failure is reported without the token in its address', async () => {
  const report = jest.spyOn(sentry, 'captureException');
  answer = { status: 404 };
  await expect(api.checkActivationToken('sign-up-secret')).rejects.toThrow();
  const [error, extras] = report.mock.calls[0] ?? [];
  expect(extras).toMatchObject({ url: expect.stringContaining('/users/check_token/'), statusCode: 404 });
  expect(JSON.stringify([error, extras])).not.toContain('sign-up-secret');
});

test('settings that nobody has written yet are empty, and no failure to report', async () => {
  const report = jest.spyOn(sentry, 'captureException').mockClear();
  answer = { status: 404, body: { friendly_error: 'There is no such resident.' } };
  expect(await api.getAmenitiesUserSettings(11, 101)).toEqual({});
  expect(report).not.toHaveBeenCalled();
  answer = { status: 500 };
  await expect(api.getAmenitiesUserSettings(11, 101)).rejects.toMatchObject({ statusCode: 500 });
});

test.each<[string, object[], object]>([
  [
    'a reason',
    [
      { message: 'Card declined', path: ['pay', 'card'], extensions: { langKey: 'declined' } },
      { message: 'Later' },
    ],
    { message: 'Card declined', path: 'pay', extensions: { langKey: 'declined' } },
  ],
  ['no details', [{}], { message: 'Unknown error', path: '', extensions: {} }],
])('a payments reply with errors fails, given %s', async (_case, errors, error) => {
  answer = { body: { errors, data: { getPaymentReminder: {} } } };
  await expect(api.fetchPaymentReminder()).rejects.toMatchObject(error);
});

test('a payments operation sends its document with the payment token', async () => {
  api.setRefreshTokenLogic({
    getToken: (isPaymentRequest) => (isPaymentRequest ? 'p' : 't'),
    isOwn: () => true,
    getRefreshCall: () => undefined,
    refresh: async () => undefined,
  });
  answer = { body: { data: { setPaymentReminder: { frequency: 'M' } } } };
  const reminder = await api.updatePaymentReminder({ frequency: 'M' });
  expect(reminder).toEqual({ frequency: 'M' });
  expect(lastRequest()).toMatchObject({
    method: 'POST',
    url: '/pay/',
    headers: { authorization: 'Bearer p' },
  });
  expect(JSON.parse(lastRequest()?.body ?? '')).toMatchObject({ variables: { input: { frequency: 'M' } } });
});

test('a form holds its fields first, then the files that are there', async () => {
  const photo = { uri: '', name: 'rex.png', type: 'image/png', file: new File(['PNG'], 'picked') };
  const body = { name: 'Rex', color: ['black', 'tan'], details: { description: 'Old' }, breed: undefined };
  await api.createPet({ resource: 'properties', resourceId: 2, body, photo });
  const parts = lastRequest()?.body.match(/(?<=form-data; ).*|(?<=\r\n\r\n).*/g);
  expect(parts).toEqual([
    'name="name"',
    'Rex',
    'name="color[]"',
    'black',
    'name="color[]"',
    'tan',
    'name="details[description]"',
    'Old',
    'name="photo"; filename="rex.png"',
    'PNG',
  ]);
});

test('a registration has minutes for its files, and a profile picture is given up sooner', async () => {
  const { httpClient } = await import('./client');
  const limits: number[] = [];
  httpClient.interceptors.request.use((request) => {
    limits.push(request.timeout ?? Infinity);
    return request;
  });
  const photo = { uri: '', name: 'rex.pdf', type: 'application/pdf', file: new File(['PDF'], 'picked') };
  await api.updatePet({ petId: 1, body: {}, vaccinationRecord: photo });
  await api.uploadAvatar(1, photo);
  expect(limits).toEqual([5 * 60_000, LONGEST_REQUEST_MS]);
});
