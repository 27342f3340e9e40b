import { median, openPage, phone, signIn } from '../browser';
import type { Figure } from '../figure';

const FRAME_MS = 1000 / 60;
const DEVICES = 100;
const PRESSES = 15;

/** The states of a lock, a thermostat and a light. */
const kinds = [
  { type: 'door_lock', data: { state: 'locked' } },
  {
    type: 'thermostat',
    data: { system_mode: 'auto', current_temp: 70, occ_heat_sp: 68, occ_cool_sp: 75 },
  },
  { type: 'switch', data: { state: 'off' } },
];

function manyDevices() {
  const devices = Array.from({ length: DEVICES }, (_, index) => {
    const id = 9000 + index;
    const { type, data } = kinds[index % kinds.length] ?? {};
    return {
      id,
      identifier: `HUB-201-${id}`,
      unit_id: 201,
      name: `Device ${index}`,
      type,
      last_state: { data },
    };
  });
  return Object.fromEntries(devices.map((device) => [device.id, device]));
}

type Timed = typeof globalThis & { times: number[] };

/** Notes how long it takes from each press until the changed tile has been painted. */
function timePresses(tile: Element): void {
  const times: number[] = [];
  Object.assign(globalThis, { times });
  let start = 0;
  tile.addEventListener('click', () => (start = performance.now()), { capture: true });
  const onChange = () => {
    if (!start) return; // the change comes from the hub's report, not from a press
    const pressed = start;
    start = 0;
    requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - pressed)));
  };
  new MutationObserver(onChange).observe(tile, { attributeFilter: ['aria-label'] });
}

export const lockPress: Figure = {
  name: 'A press on a lock until its tile has changed, in frames',
  bound: 2,
  async measure({ browser, app }) {
    const devices = manyDevices();
    await fetch(`${app}/__dev/state`, { method: 'PATCH', body: JSON.stringify({ devices }) });
    const context = await browser.newContext(phone);
    const page = await openPage(context);
    await signIn(page, app);
    const lock = page.getByTestId('device-2011');
    await lock.waitFor();
    await lock.evaluate(timePresses);
    for (let press = 0; press < PRESSES; press++) {
      await lock.click();
      await page.waitForTimeout(300);
    }
    const times = await page.evaluate(() => (globalThis as Timed).times);
    await context.close();
    await fetch(`${app}/__dev/reset`, { method: 'POST' });
    if (times.length < PRESSES) throw new Error(`Only ${times.length} of ${PRESSES} presses showed`);
    return { value: median(times) / FRAME_MS, text: `with ${DEVICES} devices` };
  },
};
