import { accept, ask, getShownState, isShown, type KnownDevice, refuse, report } from './requests';

type Step = (device: KnownDevice) => KnownDevice;

const wants =
  (key: string, state: string): Step =>
  (device) =>
    ask(device, { key, wanted: { state } });
const reports =
  (state: string): Step =>
  (device) =>
    report(device, { state });
const accepts =
  (key: string): Step =>
  (device) =>
    accept(device, key);
const refuses =
  (key: string): Step =>
  (device) =>
    refuse(device, key);

/** What a locked door shows after each step. */
function watch(...steps: Step[]) {
  let device: KnownDevice = { id: 1, type: 'door_lock', last_state: { data: { state: 'locked' } } };
  return steps.map((step) => getShownState((device = step(device))).state).join(' ');
}
const unlock = wants('a', 'unlocked');

test.each<[string, Step[], string]>([
  [
    'shows a press at once, and its result',
    [unlock, accepts('a'), reports('unlocked')],
    'unlocked unlocked unlocked',
  ],
  ['goes back when it is refused', [unlock, refuses('a')], 'unlocked locked'],
  [
    'does not waver while an older report comes in',
    [unlock, reports('locked'), accepts('a')],
    'unlocked unlocked unlocked',
  ],
  [
    'believes the key in the door, although the answer to the press comes late',
    [unlock, reports('unlocked'), reports('locked'), accepts('a')],
    'unlocked unlocked locked locked',
  ],
  [
    'tells what came of it when the bolt jams',
    [unlock, accepts('a'), reports('jammed')],
    'unlocked unlocked jammed',
  ],
  [
    'keeps a newer report when the press is refused',
    [unlock, reports('jammed'), refuses('a')],
    'unlocked unlocked jammed',
  ],
  [
    'shows the last of two presses throughout',
    [unlock, wants('b', 'locked'), accepts('a'), reports('unlocked'), accepts('b'), reports('locked')],
    'unlocked locked locked locked locked locked',
  ],
  [
    'goes back to what was accepted when the second press is refused',
    [unlock, wants('b', 'locked'), accepts('a'), refuses('b')],
    'unlocked locked locked unlocked',
  ],
  [
    'leaves the second press alone when the first is refused',
    [unlock, wants('b', 'locked'), wants('c', 'unlocked'), refuses('a'), accepts('c'), refuses('b')],
    'unlocked locked unlocked unlocked unlocked unlocked',
  ],
])('a door %s', (_, steps, shown) => {
  expect(watch(...steps)).toBe(shown);
});

test('a refusal matters for as long as the device shows the request', () => {
  const one = ask({ id: 1, type: 'thermostat' }, { key: 'a', wanted: { occ_heat_sp: 70, occ_cool_sp: 75 } });
  const both = ask(one, { key: 'b', wanted: { occ_cool_sp: 76 } });
  expect([isShown(both, 'a'), isShown(both, 'b')]).toEqual([true, true]);
  const heated = report(both, { occ_heat_sp: 70 });
  expect([isShown(heated, 'a'), isShown(heated, 'b')]).toEqual([false, true]);
  expect(isShown(report(heated, { occ_cool_sp: 75 }), 'a')).toBe(false);
});
