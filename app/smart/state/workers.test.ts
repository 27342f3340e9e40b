import { applyMiddleware, createStore, type Action, type Middleware } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { api, ApiError } from '@core/api';
import type { Device } from '@core/api/types';
import { sentry } from '@core/services/sentry';
import { messages as texts } from '@core/utils/messages';
import { appstateAction } from '@/store/appstate/actions';
import { authAction } from '@/store/authorization/actions';
import { networkAction } from '@/store/network/actions';
import type { AppAction } from '@/store/state';
import { rootReducer } from '@/root/rootReducer';
import { setupAction } from '@/store/setup/actions';
import { signInOf } from '@/root/testPhone';
import { appMessages } from '@/vocabulary/appMessages';
import type { HubCommand } from '@/vocabulary/hubCommands';
import { addDeviceAction } from './addDevice/actions';
import { addDeviceSelector } from './addDevice/selectors';
import { devicesAction } from './devices/actions';
import { devicesSelector } from './devices/selectors';
import { historyAction } from './history/actions';
import { historySelector } from './history/selectors';
import { smartWorkers } from './workers';

type Push = (topic: string, command: HubCommand) => Promise<unknown>;

const mockListeners = new Map<string, (payload?: unknown) => void>();
const mockSocket = {
  connect: jest.fn(async () => {}),
  disconnect: jest.fn(),
  onRefused: jest.fn(() => () => {}),
  joinChannel: jest.fn(async () => ({
    on: (event: string, listener: () => void) => {
      mockListeners.set(event, listener);
      return () => mockListeners.delete(event);
    },
  })),
  leaveChannel: jest.fn(),
  pushMessage: jest.fn<ReturnType<Push>, Parameters<Push>>(async () => ({})),
};
jest.mock('@core/services/socket', () => ({
  get socket() {
    return mockSocket;
  },
}));
jest.mock('@core/api', () => ({
  ...jest.requireActual('@core/api/apiError'),
  api: {
    getDevices: jest.fn(),
    getHistory: jest.fn(),
    getUnit: jest.fn(),
    updateDevice: jest.fn(),
    getLockCodePermissions: jest.fn(),
    checkAuth: jest.fn(),
    renewTokens: jest.fn(),
  },
}));
const server = jest.mocked(api);
const report = jest.spyOn(sentry, 'captureException').mockImplementation();

const device = (id: number, type: string, name: string, data = {}, subtype?: string): Device => ({
  id,
  identifier: `HUB-${id}`,
  type,
  name,
  system_metadata: { subtype },
  last_state: { data },
});
const home = [
  device(1, 'hub', 'Hub'),
  device(2, 'door_lock', 'Front Door', { state: 'locked' }),
  device(3, 'door_lock', 'Back Door', { state: 'locked' }),
  device(4, 'thermostat', 'Living Room', {
    current_temp: 70,
    system_mode: 'heat',
    occ_heat_sp: 68,
    occ_cool_sp: 75,
  }),
  device(5, 'thermostat', 'Bath', { current_temp: 70, system_mode: 'eco', occ_heat_sp: 68 }, 'baseboard'),
];
const smart = { experience: 'full_resident', tolva_smart: true, tolva_smart_allowed: true } as const;

const settle = () => jest.advanceTimersByTimeAsync(0);
const pushed = () => mockSocket.pushMessage.mock.calls.map(([, { command }]) => command);

/** The app of somebody who has just signed in. */
async function start(settings: object = smart) {
  const actions: AppAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as AppAction);
    return next(action);
  };
  const sagas = createSagaMiddleware({ context: { startedWatchers: new Set() } });
  const store = createStore(rootReducer, applyMiddleware(record, sagas));
  smartWorkers.defaultWatchers.forEach((watcher) => sagas.run(watcher));
  const dispatch = (...all: Action[]) => all.forEach((action) => store.dispatch(action as AppAction));
  async function signIn(name: string, of: object) {
    dispatch(
      authAction.saveAuth(...signInOf(name)),
      setupAction.setupSuccess(of),
      appstateAction.onFirstRun(),
    );
    await settle();
  }
  await signIn('Ada', settings);
  return {
    actions,
    dispatch,
    signIn,
    getState: store.getState,
    stateOf: (id: number) => devicesSelector.getLock(store.getState(), id).state,
    /** The messages that the resident has seen. */
    told: () => actions.flatMap((action) => (action.type === 'SHOW_MESSAGE' ? action.message : [])),
    async hear(event: unknown) {
      mockListeners.get('update')?.(event);
      await settle();
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  server.getDevices.mockResolvedValue(home);
  server.getLockCodePermissions.mockResolvedValue({ permissions: [] });
  mockSocket.pushMessage.mockImplementation(async () => ({}));
});
afterEach(() => jest.useRealTimers());

test('the first run connects, reads the devices and follows the hub', async () => {
  const app = await start();
  expect(mockSocket.connect).toHaveBeenCalledWith('token of Ada');
  expect(mockSocket.joinChannel).toHaveBeenCalledWith('device:HUB-1');
  await app.hear({ body: { id: 2, state: 'unlocked' } });
  expect(app.stateOf(2)).toBe('unlocked');

  app.dispatch(authAction.deauth());
  expect(mockSocket.disconnect).toHaveBeenCalled();
});

test.each([
  { ...smart, tolva_smart: false },
  { ...smart, experience: 'payment_only' },
])('nothing happens after a switch to an account with %j', async (settings) => {
  const app = await start();
  app.dispatch(authAction.deauth());
  jest.clearAllMocks();
  await app.signIn('Bo', settings);
  app.dispatch(appstateAction.onBackToForeground(), authAction.refreshTokenSuccess());
  await settle();
  expect([mockSocket.connect, server.getDevices].map(({ mock }) => mock.calls)).toEqual([[], []]);
});

test('two doors that are refused at once each go back, with a message of their own', async () => {
  const app = await start();
  mockSocket.pushMessage.mockRejectedValue({ reason: 'jammed' });
  app.dispatch(devicesAction.toggleLock(2), devicesAction.toggleLock(3));
  expect([2, 3].map(app.stateOf)).toEqual(['unlocked', 'unlocked']);
  await settle();
  expect([2, 3].map(app.stateOf)).toEqual(['locked', 'locked']);
  expect(app.told()).toEqual(['Front Door - unable to unlock!', 'Back Door - unable to unlock!']);
});

test.each([
  ['comes back', appstateAction.onBackToForeground()],
  ['presses a door, which refuses', devicesAction.toggleLock(2)],
])('who was removed from the home and %s loses its doors and codes at once', async (_, action) => {
  const app = await start();
  app.dispatch(devicesAction.saveCodes(2, [{ id: 7, type: 'resident', code: '4711' }]));
  mockSocket.pushMessage.mockRejectedValue({ reason: 'unknown device' });
  server.getDevices.mockRejectedValue(new ApiError('This is not your home.', { statusCode: 403 }));
  app.dispatch(action);
  await settle();
  expect(mockSocket.leaveChannel).toHaveBeenCalledWith('device:HUB-1');
  expect(app.getState().smart.devices).toMatchObject({ byId: {}, allIds: null, lockCodes: { codes: {} } });
  expect(app.told().at(-1)).toBe('Unable to retrieve devices. Error: This is not your home.');
  await jest.advanceTimersByTimeAsync(600_000);
  app.dispatch(appstateAction.onBackToForeground());
  await settle();
  expect(server.renewTokens).toHaveBeenCalledTimes(1);
});

test('without a network a door says at once that it stays as it is, and nothing is sent later', async () => {
  const app = await start();
  app.dispatch(networkAction.networkStateChange(false), devicesAction.toggleLock(2));
  expect([app.stateOf(2), app.told()]).toEqual(['locked', ['Front Door - unable to unlock!']]);
  app.dispatch(networkAction.networkStateChange(true), networkAction.onInternetReconnected());
  await settle();
  expect(pushed()).toEqual([]);
});

const noList = 'Unable to retrieve devices. Error: Network error';
const listOf = (state: string) => [home[0]!, device(2, 'door_lock', 'Front Door', { state })];

test.each([
  ['shows it open', async () => listOf('unlocked'), 'unlocked', [], false],
  ['shows it locked', async () => listOf('locked'), 'locked', [appMessages.mayHaveBeenDone], false],
  ['does not come', () => new Promise<never>(() => {}), 'locked', [appMessages.mayHaveBeenDone], true],
])(
  'when the answer of a door got lost, the next list decides: it %s',
  async (_, read, state, told, isOld) => {
    const app = await start();
    server.getDevices.mockImplementation(read);
    mockSocket.pushMessage.mockRejectedValue(new ApiError(texts.genericTimedOutMessage));
    app.dispatch(devicesAction.toggleLock(2));
    await settle();
    expect([app.stateOf(2), app.told()]).toEqual(['unlocked', []]); // the door may be opening
    await jest.advanceTimersByTimeAsync(5000);
    expect([app.stateOf(2), app.told()]).toEqual([state, told]);
    expect(devicesSelector.mayDeviceBeOld(app.getState(), 2)).toBe(isOld);
  },
);

test.each([
  ['has opened', 'unlocked', []],
  ['jams', 'locked', ['Front Door - unable to unlock!']],
])('a door that says nothing after an accepted press is looked after: it %s', async (_, state, told) => {
  const app = await start();
  const isWaiting = () => devicesSelector.getLock(app.getState(), 2).isWaiting;
  app.dispatch(devicesAction.toggleLock(2));
  await settle();
  expect([app.stateOf(2), isWaiting()]).toEqual(['unlocked', true]);
  server.getDevices.mockRejectedValue(new Error('Network error'));
  await jest.advanceTimersByTimeAsync(15_000);
  expect([app.stateOf(2), isWaiting(), app.told()]).toEqual(['unlocked', true, [noList]]); // the result isn't known yet
  server.getDevices.mockResolvedValue(listOf(state));
  app.dispatch(networkAction.onInternetReconnected());
  await settle();
  expect([app.stateOf(2), isWaiting(), app.told()]).toEqual([state, false, [noList, ...told]]);
});

test.each([
  ['says so', [], ['Front Door - unable to unlock!']],
  ['says nothing when it was pressed again', [devicesAction.toggleLock(2)], []],
])('a door whose command got lost and which reports to be locked %s', async (_, presses, told) => {
  const app = await start();
  mockSocket.pushMessage.mockRejectedValueOnce(new ApiError(texts.genericTimedOutMessage));
  server.getDevices.mockReturnValue(new Promise(() => {}));
  app.dispatch(devicesAction.toggleLock(2));
  await settle();
  app.dispatch(...presses);
  await app.hear({ body: { id: 2, state: 'locked' } });
  await jest.advanceTimersByTimeAsync(5000);
  expect([app.stateOf(2), app.told()]).toEqual(['locked', told]);
});

test('after a failed list a door may stand otherwise than it is shown, until it reports or a list comes', async () => {
  const app = await start();
  const getOld = () => [2, 3].filter((id) => devicesSelector.mayDeviceBeOld(app.getState(), id));
  expect(getOld()).toEqual([]);
  server.getDevices.mockRejectedValue(new Error('Network error'));
  app.dispatch(appstateAction.onBackToForeground());
  await settle();
  expect(getOld()).toEqual([2, 3]);
  await app.hear({ body: { id: 2, state: 'unlocked' } });
  expect(getOld()).toEqual([3]);
  server.getDevices.mockResolvedValue(home);
  app.dispatch(devicesAction.devicesOutdated());
  await settle();
  expect(getOld()).toEqual([]);
});

test('a door that opens before the hub is listened to is shown open, also when an older list comes late', async () => {
  const lists: ((devices: Device[]) => void)[] = [];
  server.getDevices.mockImplementation(() => new Promise((resolve) => lists.push(resolve)));
  const app = await start();
  lists[0]?.(home);
  await settle();
  app.dispatch(appstateAction.onBackToForeground(), devicesAction.devicesOutdated());
  const opened = device(2, 'door_lock', 'Front Door', { state: 'unlocked' });
  lists[3]?.([home[0]!, opened]);
  lists[1]?.(home);
  await settle();
  expect(lists).toHaveLength(4);
  expect(app.stateOf(2)).toBe('unlocked');
  expect(devicesSelector.isListOld(app.getState())).toBe(false);
});

test('after a return known devices are read until they are confirmed, and only the first failure is told', async () => {
  const app = await start();
  server.getDevices.mockRejectedValue(new Error('Network error'));
  app.dispatch(appstateAction.onBackToForeground());
  await jest.advanceTimersByTimeAsync(5000);
  expect(devicesSelector.isListOld(app.getState())).toBe(true);
  server.getDevices.mockResolvedValue(home);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(devicesSelector.isListOld(app.getState())).toBe(false);
  expect(app.told()).toEqual([noList]);
});

test.each([
  ['has its new name at once', () => server.updateDevice.mockResolvedValue(undefined), 'Entrance', []],
  [
    'keeps its old name when the new one is refused',
    () => server.updateDevice.mockRejectedValue(new ApiError('too long', { statusCode: 422 })),
    'Front Door',
    ['Unable to update device name. Error: too long'],
  ],
])('a door %s', async (_, answer, name, told) => {
  const app = await start();
  const getName = () => devicesSelector.getLock(app.getState(), 2).name;
  answer();
  app.dispatch(devicesAction.updateDeviceName(2, 'Entrance'));
  expect(getName()).toBe('Entrance');
  await settle();
  expect([getName(), app.told()]).toEqual([name, told]);
});

test.each([
  ['added', { event_code: 1, resource: { id: 9 } }, [...home, device(9, 'switch', 'Lamp')]],
  ['removed', { event_code: 2, resource_id: 5 }, home.slice(0, -1)],
])('a device that somebody else in the home has %s is seen', async (_, event, devices) => {
  const app = await start();
  server.getDevices.mockResolvedValue(devices);
  await app.hear(event);
  expect(app.getState().smart.devices.allIds).toEqual(devices.map(({ id }) => id));
});

test('what a door reports while the list is on its way is newer than the list', async () => {
  const app = await start();
  let answer = () => {};
  server.getDevices.mockReturnValue(new Promise((resolve) => (answer = () => resolve(home))));
  mockListeners.get('joined')?.(); // the connection was lost for a while
  await settle();
  await app.hear({ body: { id: 2, state: 'unlocked' } });
  answer();
  await settle();
  expect(app.stateOf(2)).toBe('unlocked');
});

test.each([
  devicesAction.createCode({ id: 2, codeValue: '4711', codeType: 'resident' }),
  devicesAction.setupWifi({ networkName: 'Home', channel: '6', securityType: 'WPA2', password: '4711' }),
])('the report of a refused command keeps its secret: %j', async (action) => {
  const app = await start();
  mockSocket.pushMessage.mockRejectedValue({ message: 'busy' });
  app.dispatch(action);
  await settle();
  expect(report).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(report.mock.calls)).toMatch(/busy.*device:HUB-1/);
  expect(JSON.stringify(report.mock.calls)).not.toMatch('4711');
});

test('an odd value in a message of the hub is left out, and the rest is taken', async () => {
  const app = await start();
  for (const event of [null, 'restarted', { body: null }, { body: { id: 2, state: { is: 'open' } } }])
    await app.hear(event);
  expect(app.stateOf(2)).toBe('locked');
  await app.hear({ body: { id: 4, system_mode: null, occ_heat_sp: '71' } });
  expect(devicesSelector.getThermostat(app.getState(), 4)).toMatchObject({
    systemMode: 'heat',
    heatSetpoint: 71,
  });

  app.dispatch(devicesAction.fetchLockCodes(2));
  await settle();
  const result = [{ id: 7, type: 'resident', code: 4711 }, null, { id: 8 }];
  await app.hear({
    tag: mockSocket.pushMessage.mock.lastCall?.[1].tag,
    status: 'success',
    response: { result },
  });
  expect(devicesSelector.getLockCodes(app.getState(), 2)).toEqual([
    { id: 7, type: 'resident', code: '4711' },
  ]);
});

test('a lock that refuses to tell its codes makes nobody read the devices, which would ask it again', async () => {
  const app = await start();
  const before = server.getDevices.mock.calls.length;
  mockSocket.pushMessage.mockRejectedValueOnce(new Error('busy'));
  app.dispatch(devicesAction.fetchLockCodes(2));
  await settle();
  expect(devicesSelector.haveLockCodesFailed(app.getState())).toBe(true);
  expect(server.getDevices).toHaveBeenCalledTimes(before);
});

test('the hub tells the networks that it sees, and forgets its own at once', async () => {
  const app = await start();
  const getNetwork = () => devicesSelector.getWifiInfo(app.getState()).networkName;
  const answer = (response: object, status = 'success') =>
    app.hear({ tag: mockSocket.pushMessage.mock.lastCall?.[1].tag, status, response });
  await app.hear({ body: { id: 1, wifi_connected: true, wifi_ssid: 'Home' } });

  app.dispatch(devicesAction.scanWifiNetworks());
  await settle();
  await answer({ result: { networks: [{ ssid: 'Next Door' }] } });
  expect(devicesSelector.getNetworks(app.getState())).toEqual([{ ssid: 'Next Door' }]);

  app.dispatch(devicesAction.forgetWifi('Home'));
  expect(getNetwork()).toBe('');
  await settle();
  await answer({ error: 'busy' }, 'error');
  expect(getNetwork()).toBe('Home');
  expect(app.told()).toEqual(['Unable to forget Wi-Fi network. busy']);
});

test.each([
  [
    devicesAction.updateThermSetpoints({ id: 4, heat: 70, cool: null }),
    { name: 'setpoints', occ_heat_sp: 70 },
  ],
  [devicesAction.updateThermMode(5, 'heat'), { name: 'mode', system_mode: 'comfort' }],
  [devicesAction.updateThermMode(4, 'heat'), { name: 'mode', system_mode: 'heat' }],
  [devicesAction.updateThermFanMode(4, 'on'), { name: 'fan_mode', fan_mode: 'on' }],
])('%j sends %j', async (action, command) => {
  const app = await start();
  app.dispatch(action);
  await settle();
  expect(pushed()).toEqual([{ device_address: `HUB-${action.id}`, ...command }]);
  expect(devicesSelector.getThermostat(app.getState(), 5).systemMode).toBe(action.id === 5 ? 'heat' : 'eco');
});

describe('a new code', () => {
  const create = devicesAction.createCode({ id: 2, codeValue: '4711', codeType: 'resident' });
  const getCodes = ({ getState }: Awaited<ReturnType<typeof start>>) =>
    getState().smart.devices.lockCodes.codes[2]?.map(({ code }) => code);
  const tagOf = () => mockSocket.pushMessage.mock.calls[0]?.[1].tag;

  test.each([
    [
      'the hub refuses it',
      { status: 'error', response: { error: 'the lock is full' } },
      'Unable to create code. the lock is full',
      ['create_code'],
    ],
    [
      'neither the hub nor the lock answers',
      undefined,
      appMessages.mayHaveBeenDone,
      ['create_code', 'status'],
    ],
  ])('is gone when %s', async (_, answer, told, commands) => {
    const app = await start();
    app.dispatch(devicesAction.saveCodes(2, []), create);
    await settle();
    expect(getCodes(app)).toEqual([' - - - - -']);
    await app.hear({ tag: 'of another command', status: 'success', response: { result: {} } });
    if (answer) await app.hear({ tag: tagOf(), ...answer });
    else await jest.advanceTimersByTimeAsync(70_000);
    expect(getCodes(app)).toEqual([]);
    expect(app.told()).toEqual([told]);
    expect(pushed().map(({ name }) => name)).toEqual(commands);
  });

  test('is told to be missing when the hub never answers and the lock does not have it', async () => {
    const app = await start();
    app.dispatch(devicesAction.saveCodes(2, []), create);
    await jest.advanceTimersByTimeAsync(60_000);
    const { tag } = mockSocket.pushMessage.mock.lastCall![1];
    await app.hear({ tag, status: 'success', response: { result: [] } });
    expect(getCodes(app)).toEqual([]);
    expect(app.told()).toEqual(['Unable to create code. Error: Communication with server timed out']);
  });

  test.each([
    ['the phone slept when the hub answered', () => {}, appstateAction.onBackToForeground()],
    ['the signal was lost before the push was answered', (fail: () => void) => fail(), undefined],
  ])('stands there without a complaint when %s', async (_, lose, comeBack) => {
    const app = await start();
    mockSocket.pushMessage.mockImplementationOnce(
      () => new Promise((answer, reject) => lose(() => reject(new ApiError(texts.genericTimedOutMessage)))),
    );
    app.dispatch(create);
    if (comeBack) app.dispatch(comeBack);
    await settle();
    const code = { id: 7, type: 'resident', code: '4711', confirmed: true };
    const { tag } = mockSocket.pushMessage.mock.lastCall![1];
    await app.hear({ tag, status: 'success', response: { result: [code] } });
    await jest.advanceTimersByTimeAsync(70_000);
    expect(pushed().map(({ name }) => name)).toEqual(['create_code', 'status']);
    expect([getCodes(app), app.told()]).toEqual([['4711'], []]);
  });

  test('is not given to the next resident', async () => {
    const app = await start();
    app.dispatch(create);
    await settle();
    app.dispatch(authAction.deauth());
    await app.signIn('Bo', smart);
    const result = { resource_code_id: 7, type: 'resident', code: '4711' };
    await app.hear({ tag: tagOf(), status: 'success', response: { result } });
    await jest.advanceTimersByTimeAsync(60_000);
    expect(getCodes(app)).toBeUndefined();
    expect(app.told()).toEqual([]);
  });
});

describe('the search for a new device', () => {
  const found = { event_code: 1, resource: { id: 9, identifier: 'HUB-9', type: 'switch' } };
  const getFound = ({ getState }: Awaited<ReturnType<typeof start>>) =>
    addDeviceSelector.getConnectedDevice(getState());

  test('ends with what the hub has found, not with other events', async () => {
    const app = await start();
    app.dispatch(addDeviceAction.connectDevice());
    await app.hear({ event_code: 2, resource_id: 4 });
    await app.hear({ event_code: 1 });
    expect(getFound(app)).toEqual({});
    await jest.advanceTimersByTimeAsync(61_000);
    await app.hear(found);
    expect(getFound(app)).toEqual(found.resource);
    await jest.advanceTimersByTimeAsync(400_000);
    expect(pushed().map(({ name }) => name)).toEqual(['include', 'include']);
  });

  test('ends with what was found while the phone slept', async () => {
    const app = await start();
    app.dispatch(addDeviceAction.connectDevice(), appstateAction.onBackToForeground());
    await settle();
    expect(getFound(app)).toEqual({});
    server.getDevices.mockResolvedValue([...home, device(9, 'switch', '')]);
    app.dispatch(appstateAction.onBackToForeground());
    await settle();
    expect(getFound(app)).toEqual(found.resource);
  });

  test('begins as soon as there is a connection', async () => {
    const app = await start();
    app.dispatch(networkAction.networkStateChange(false), addDeviceAction.connectDevice());
    await settle();
    expect([pushed(), app.told()]).toEqual([[], ['Unable to send hub command']]);
    app.dispatch(networkAction.networkStateChange(true), networkAction.onInternetReconnected());
    await settle();
    expect(pushed().map(({ name }) => name)).toEqual(['include']);
  });

  test('gives up after five attempts', async () => {
    const app = await start();
    app.dispatch(addDeviceAction.connectDevice());
    await jest.advanceTimersByTimeAsync(5 * 61_000);
    expect(pushed()).toHaveLength(5);
    expect(app.told()).toEqual(["Couldn't connect device"]);
    expect(addDeviceSelector.getSearch(app.getState())).toBe('failed');
    app.dispatch(addDeviceAction.connectDevice());
    expect(addDeviceSelector.getSearch(app.getState())).toBe('running');
  });

  test.each([
    ['the resident leaves', addDeviceAction.cancelConnectDevice()],
    ['the resident signs out', authAction.deauth()],
  ])('ends without a word when %s', async (_, leave) => {
    const app = await start();
    app.dispatch(addDeviceAction.connectDevice());
    await settle();
    app.dispatch(leave);
    await jest.advanceTimersByTimeAsync(400_000);
    expect(pushed()).toHaveLength(1);
    expect([app.told(), getFound(app)]).toEqual([[], {}]);
  });

  test('a removal ends only when its own device is gone', async () => {
    const app = await start();
    app.dispatch(addDeviceAction.excludeDevice({ deviceId: 4 }));
    await app.hear(found);
    await app.hear({ event_code: 2, resource_id: 5 });
    expect(addDeviceSelector.isExcludingDevice(app.getState())).toBe(true);
    await app.hear({ event_code: 2, resource_id: '4' });
    expect(addDeviceSelector.isExcludingDevice(app.getState())).toBe(false);
    expect(app.told()).toEqual([]);
  });
});

test('a late page of one history tab does not land in another', async () => {
  const app = await start();
  const page = (message: string, number = 1) => ({
    data: [{ info: { message } }],
    headers: { 'total-pages': '3', 'page-number': String(number) },
  });
  const answers: (() => void)[] = [];
  server.getHistory.mockImplementation(
    (_, number, types) =>
      new Promise((resolve) => answers.push(() => resolve(page(`${types ?? 'all'}`, number)))),
  );
  app.dispatch(historyAction.fetchHistory());
  answers[0]?.();
  await settle();
  app.dispatch(historyAction.fetchNextHistory(), historyAction.fetchHistory(['door_lock']));
  answers[2]?.();
  answers[1]?.();
  await settle();
  const events = historySelector.getHistoryEvents(app.getState());
  expect(events?.map(({ info }) => info?.message)).toEqual(['door_lock']);
});
