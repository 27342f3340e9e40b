import type { Device, DeviceStateData, LockCode, LockCodeInfo } from '@core/api/types';
import { getInitialState } from '@core/store/wrappers';
import { authAction } from '@/store/authorization/actions';
import type { AppAction, RootState } from '@/store/state';
import { rootReducer } from '@/root/rootReducer';
import { devicesAction } from './devices/actions';
import { devicesSelector } from './devices/selectors';
import { historyAction } from './history/actions';
import { historySelector } from './history/selectors';
import { investigatorAction } from './investigator/actions';
import { investigatorSelector } from './investigator/selectors';

const empty = getInitialState(rootReducer);
const reduce = (state: RootState, ...actions: AppAction[]) =>
  actions.reduce((before, action) => rootReducer(before, action), state);

const device = (id: number, type: string, data: DeviceStateData = {}, subtype?: string): Device => ({
  id,
  identifier: `device ${id}`,
  type,
  system_metadata: { subtype },
  last_state: { data },
});
const hub = device(1, 'hub');
const lock = device(2, 'door_lock', { state: 'locked' });
const lamp = device(3, 'switch', { state: 'off' });
const thermostat = device(4, 'thermostat', { system_mode: 'heat', occ_heat_sp: 68, current_temp: 66 });
const home = reduce(empty, devicesAction.fetchDevicesSuccess([hub, lock, lamp, thermostat]));

test('what one device reports changes its record and no other', () => {
  const after = reduce(home, devicesAction.deviceUpdate({ body: { id: 2, state: 'unlocked' } }));
  expect(devicesSelector.getLock(after, 2).state).toBe('unlocked');
  expect(devicesSelector.getDeviceById(after, 3)).toBe(devicesSelector.getDeviceById(home, 3));
  expect(devicesSelector.getAdjustedSwitches(after)).toBe(devicesSelector.getAdjustedSwitches(home));
  const [before, now] = [home, after].map(devicesSelector.getAdjustedNonSwitches);
  expect(now?.map((view, index) => view === before?.[index])).toEqual([false, true]);
});

test.each<[string, AppAction]>([
  ['a device that is not in the list', devicesAction.deviceUpdate({ body: { id: 99, state: 'on' } })],
  ['a reply to a command', devicesAction.deviceUpdate({ response: { result: {} } })],
  ['a code that is not listed', devicesAction.deviceUpdate({ event_code: 1820, meta_data: {} })],
  [
    'a new code of a lock whose codes were not read yet',
    devicesAction.deviceUpdate({ event_code: 1800, device_id: 2, meta_data: { resource_code_id: 7 } }),
  ],
])('%s changes nothing', (_, action) => {
  expect(reduce(home, action)).toEqual(home);
});

test('an edit of one field leaves a report of another that came meanwhile', () => {
  const state = reduce(
    home,
    devicesAction.changeStateStart(4, 'mode', { system_mode: 'off' }),
    devicesAction.deviceUpdate({ body: { id: 4, current_temp: 70 } }),
    devicesAction.changeStateError(4, 'mode'),
  );
  expect(devicesSelector.getThermostat(state, 4)).toMatchObject({ systemMode: 'heat', currentTemp: '70°' });
});

test('a new list leaves exactly its devices', () => {
  const state = reduce(home, devicesAction.fetchDevicesSuccess([lamp, hub]));
  expect(state.smart.devices).toMatchObject({ allIds: [3, 1], byId: { 1: hub, 3: lamp } });
  expect(devicesSelector.getDeviceById(state, 2)).toBeUndefined();
});

test.each([
  [
    { occ_cool_sp: 95, occ_heat_sp: 55, fan_mode: 'on' },
    { coolSetpoint: 95, heatSetpoint: 55, fanMode: 'on' },
  ],
  [
    { occ_cool_sp: 97, occ_heat_sp: 54, fan_mode: 'low' },
    { coolSetpoint: 75, heatSetpoint: 70, fanMode: 'auto' },
  ],
  [{ current_temp: 0 }, { currentTemp: 'unknown', systemMode: 'off', name: 'Thermostat' }],
])('a thermostat that reports %j shows %j', (data, view) => {
  const state = reduce(empty, devicesAction.fetchDevicesSuccess([device(1, 'thermostat', data)]));
  expect(devicesSelector.getThermostat(state, 1)).toMatchObject(view);
});

test.each([
  [lock, true],
  [device(1, 'switch', { state: 'jammed' }), false],
  [device(1, 'thermostat', { current_temp: 70, occ_heat_sp: 60, system_mode: 'heat' }), false],
  [device(1, 'thermostat', { current_temp: 70, occ_heat_sp: 60, system_mode: 'heat' }, 'baseboard'), true],
])('the state of %j is good: %s', (one, isGood) => {
  expect(devicesSelector.isDeviceInGoodState(one)).toBe(isGood);
});

describe('the codes of a lock', () => {
  const info: LockCodeInfo = { resource_code_id: 7, type: 'guest', code: '1234', confirmed: true };
  const created = devicesAction.createCodeSuccess(2, 'temp', info);
  const event = devicesAction.deviceUpdate({ event_code: 1800, device_id: 2, meta_data: info });
  const codesOf = ({ smart }: RootState): LockCode[] | undefined => smart.devices.lockCodes.codes[2];
  const statusesOf = (state: RootState) => devicesSelector.getLockCodeStatusesForLock(state, 2);
  const creating = reduce(
    home,
    devicesAction.saveCodes(2, []),
    devicesAction.createCodeStart(2, 'temp', 'guest'),
  );

  test('a new one waits in a row of its own', () => {
    expect(codesOf(creating)).toEqual([{ id: 'temp', type: 'guest', code: ' - - - - -' }]);
    expect(statusesOf(creating)).toEqual({ temp: 'creating' });
    const failed = reduce(creating, devicesAction.createCodeError(2, 'temp'));
    expect([codesOf(failed), statusesOf(failed)]).toEqual([[], { temp: '' }]);
  });

  test.each([
    ["the hub's own event comes before the answer", [event, created]],
    ["the hub's own event comes after the answer", [created, event]],
    ["the hub's list comes before the answer", [devicesAction.saveCodes(2, []), created]],
  ])('it stands there once when %s', (_, actions) => {
    expect(codesOf(reduce(creating, ...actions))).toEqual([
      { id: 7, type: 'guest', code: '1234', confirmed: true },
    ]);
  });

  test('they stand in their categories, with what the resident may do', () => {
    const state = reduce(
      creating,
      created,
      devicesAction.savePermissions([
        { type: 'resident', update: true },
        { type: 'guest', delete: true },
      ]),
    );
    expect(devicesSelector.getGroupedLockCodesForLock(state, 2)).toMatchObject([
      { category: 'resident', next_level: [] },
      { category: 'guest', next_level: [{ id: 7, text: '1234', update: false, delete: true }] },
    ]);
  });

  test('a deleted one is gone from every lock', () => {
    const state = reduce(
      home,
      devicesAction.saveCodes(2, [{ id: 7, type: 'guest', code: '1' }]),
      devicesAction.saveCodes(5, [
        { id: 7, type: 'guest', code: '1' },
        { id: 8, type: 'guest', code: '2' },
      ]),
      devicesAction.deviceUpdate({ event_code: 1710, meta_data: { resource_code_id: '7' } }),
    );
    expect(Object.values(state.smart.devices.lockCodes.codes).map((codes) => codes.length)).toEqual([0, 1]);
  });
});

test('one in ten reports of a cellular link raises the warning, beginning with the first', () => {
  let state = empty;
  const warnings = Array.from({ length: 11 }, () => {
    state = reduce(state, investigatorAction.showCellWarning());
    return investigatorSelector.getShowCellWarning(state);
  });
  expect(warnings.flatMap((isShown, index) => (isShown ? index : []))).toEqual([0, 10]);
});

test('a page of the history that comes too late is not added to the new list', () => {
  const pageOf = (message: string, number: string) => ({
    data: [{ info: { message } }],
    headers: { 'total-pages': '3', 'page-number': number },
  });
  const loaded = reduce(
    empty,
    historyAction.fetchHistorySuccess(pageOf('first', '1')),
    historyAction.fetchNextHistorySuccess(pageOf('second', '2')),
  );
  expect(historySelector.getHistoryEvents(loaded)).toHaveLength(2);
  expect(historySelector.getHistoryPage(loaded)).toBe(3);
  const anew = reduce(loaded, historyAction.fetchHistoryStart());
  expect(reduce(anew, historyAction.fetchNextHistorySuccess(pageOf('third', '3')))).toEqual(anew);
});

test('the sign-out leaves nothing of the home', () => {
  const full = reduce(
    home,
    devicesAction.saveCodes(2, [{ id: 7, type: 'guest', code: '1234' }]),
    devicesAction.savePermissions([{ type: 'guest' }]),
    devicesAction.scanWifiNetworksSuccess([{ ssid: 'Neighbour' }]),
    investigatorAction.showCellWarning(),
  );
  expect(reduce(full, authAction.deauth()).smart).toEqual(empty.smart);
});
