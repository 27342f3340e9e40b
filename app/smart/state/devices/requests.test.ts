import * as fc from 'fast-check';
import {
  accept,
  ask,
  expectList,
  getShownState,
  isShown,
  type KnownDevice,
  refuse,
  renew,
  report,
} from './requests';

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

const doorThatIs = (state: string): KnownDevice => ({
  id: 1,
  type: 'door_lock',
  last_state: { data: { state } },
});

/** What a locked door shows after each step. */
function watch(...steps: Step[]) {
  let device = doorThatIs('locked');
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

/** A door, its hub, and a phone that receives their messages in order, but late. */
function createDoor() {
  let state = 'locked';
  let device = doorThatIs(state);
  let presses = 0;
  let list: string | undefined;
  const commands: { key: string; wanted: string }[] = [];
  const answers: Step[] = [];
  const news: Step[] = [];
  const heard: Step[] = [];
  const getShown = () => getShownState(device).state;
  const turn = (wanted: string) => {
    state = wanted;
    news.push(reports(wanted));
  };
  const other = (one = '') => (one === 'locked' ? 'unlocked' : 'locked');
  const pass = (from: Step[]) => heard.push(...from.splice(0, 1));
  const moves = {
    press() {
      const command = { key: String(++presses), wanted: other(getShown()) };
      device = wants(command.key, command.wanted)(device);
      commands.push(command);
    },
    obey: () =>
      commands.splice(0, 1).forEach(({ key, wanted }) => {
        turn(wanted);
        answers.push(accepts(key));
      }),
    jam: () => commands.splice(0, 1).forEach(({ key }) => answers.push(accepts(key))),
    refuse: () => commands.splice(0, 1).forEach(({ key }) => heard.push(refuses(key))),
    turnKey: () => turn(other(state)),
    answer: () => pass(answers),
    tell: () => pass(news),
    hear: () => heard.splice(0, 1).forEach((step) => (device = step(device))),
    askForList() {
      device = expectList(device);
      list = undefined;
    },
    writeList: () => void (list ??= state),
    readList() {
      if (list) device = renew(device, doorThatIs(list));
      list = undefined;
    },
  };
  return {
    moves,
    /** Delivers all messages. Then reads the list if the door has never reported the result of a press. */
    settle() {
      while (commands.length > 0) moves.obey();
      heard.push(...answers.splice(0), ...news.splice(0));
      while (heard.length > 0) moves.hear();
      moves.readList();
      for (const { key } of device.requests ?? []) {
        moves.askForList();
        moves.writeList();
        moves.readList();
        device = refuse(device, key);
      }
      return [getShown(), state];
    },
  };
}

test('a door is shown as it is in the end, in whatever order presses, answers, reports and lists come', () => {
  const names = Object.keys(createDoor().moves) as (keyof ReturnType<typeof createDoor>['moves'])[];
  fc.assert(
    fc.property(fc.array(fc.constantFrom(...names), { maxLength: 30 }), (order) => {
      const { moves, settle } = createDoor();
      order.forEach((name) => moves[name]());
      const [shown, real] = settle();
      expect(shown).toBe(real);
    }),
    { numRuns: 1000 },
  );
});

test('a refusal matters for as long as the device shows the request', () => {
  const one = ask({ id: 1, type: 'thermostat' }, { key: 'a', wanted: { occ_heat_sp: 70, occ_cool_sp: 75 } });
  const both = ask(one, { key: 'b', wanted: { occ_cool_sp: 76 } });
  expect([isShown(both, 'a'), isShown(both, 'b')]).toEqual([true, true]);
  const heated = report(both, { occ_heat_sp: 70 });
  expect([isShown(heated, 'a'), isShown(heated, 'b')]).toEqual([false, true]);
  expect(isShown(report(heated, { occ_cool_sp: 75 }), 'a')).toBe(false);
});
