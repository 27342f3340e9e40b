import type { Device, DeviceEvent, DeviceProfile, LockCode, LockCodePermission } from '@core/api/types';
import {
  deviceTypes,
  fanModes,
  lockStates,
  switchStates,
  switchSubTypes,
  thermModes,
  thermSubTypes,
} from '@/vocabulary/devices';
import { moment } from './dates';
import { byId } from './records';

export type UnitDevice = Device & { id: number; identifier: string; unit_id: number };
export type UnitEvent = DeviceEvent & { unit_id: number; inserted_at: string };

const homes = [201, 203, 301, 401];
const hubOf = (unitId: number) => `HUB-${unitId}`;

const devicesOf = (unitId: number): UnitDevice[] => {
  const hub = hubOf(unitId);
  const device = (n: number, given: Omit<Device, 'id'>): UnitDevice => ({
    id: unitId * 10 + n,
    identifier: `${hub}-${n}`,
    unit_id: unitId,
    parent_identifier: hub,
    ...given,
  });
  const lock = (n: number, name: string, battery: number) =>
    device(n, { type: deviceTypes.LOCK, name, battery, last_state: { data: { state: lockStates.LOCKED } } });
  const light = (n: number, name: string, subtype: string, state: string) =>
    device(n, {
      type: deviceTypes.SWITCH,
      name,
      system_metadata: { subtype },
      last_state: { data: { state } },
    });
  return [
    {
      id: unitId * 10,
      identifier: hub,
      unit_id: unitId,
      type: deviceTypes.HUB,
      name: 'Hub',
      system_metadata: { fw_version: '3.4.1' },
      last_state: {
        data: { cellular: false, wifi_connected: true, wifi_ssid: 'Rivera Home', wifi_channel_id: '6' },
      },
    },
    lock(1, 'Front Door', 82),
    device(2, {
      type: deviceTypes.THERMOSTAT,
      name: 'Living Room',
      system_metadata: { subtype: thermSubTypes.THERMOSTAT },
      last_state: {
        data: {
          system_mode: thermModes.AUTO,
          fan_mode: fanModes.AUTO,
          current_temp: 71,
          occ_heat_sp: 68,
          occ_cool_sp: 75,
        },
      },
    }),
    light(3, 'Hallway Light', switchSubTypes.LIGHT, switchStates.OFF),
    light(4, 'Coffee Maker', switchSubTypes.OUTLET, switchStates.ON),
    lock(5, 'Balcony', 64),
    device(6, {
      type: deviceTypes.THERMOSTAT,
      name: 'Bathroom Heater',
      system_metadata: { subtype: thermSubTypes.BASEBOARD },
      last_state: { data: { system_mode: 'heat', current_temp: 69, occ_heat_sp: 70 } },
    }),
    light(7, 'Desk Lamp', switchSubTypes.PLUG, switchStates.OFF),
  ];
};

const codesOf = (unitId: number): Record<string, LockCode[]> => ({
  [unitId * 10 + 1]: [
    { id: unitId * 100 + 1, type: 'resident', code: '4286', confirmed: true },
    {
      id: unitId * 100 + 2,
      type: 'temporary',
      code: '719305',
      confirmed: true,
      expiration: Math.floor(Date.parse(moment({ days: 3 })) / 1000),
    },
  ],
  [unitId * 10 + 5]: [],
});

/** Several pages: something happens every few hours for a month. */
function eventsOf(unitId: number): UnitEvent[] {
  const [, lock, thermostat, light] = devicesOf(unitId);
  const kinds: [device: UnitDevice | undefined, event: DeviceEvent][] = [
    [
      lock,
      {
        event_code: 1400,
        info: { message: 'Front Door locked' },
        meta_data: { action_type: 'remote' },
        user_name: 'Jordan Rivera',
      },
    ],
    [light, { event_code: 3100, user_name: 'Jordan Rivera' }],
    [
      lock,
      {
        event_code: 1500,
        info: { message: 'Front Door unlocked' },
        meta_data: { action_type: 'keypad', code_index: 'resident' },
      },
    ],
    [
      thermostat,
      {
        event_code: 2300,
        info: { message: 'Living Room heat setpoint changed' },
        meta_data: { occ_heat_sp: 68 },
        user_name: 'Alex Rivera',
      },
    ],
    [lock, { event_code: 1400, info: { message: 'Front Door locked' }, meta_data: { action_type: 'auto' } }],
    [light, { event_code: 3000, user_name: 'Alex Rivera' }],
    [
      lock,
      {
        event_code: 1200,
        info: { message: 'Code used' },
        meta_data: { user_code_1: '1' },
        user_name: 'Alex Rivera',
      },
    ],
    [
      thermostat,
      {
        event_code: 2100,
        info: { message: 'Living Room system mode changed' },
        meta_data: { system_mode: thermModes.AUTO },
      },
    ],
    [
      lock,
      { event_code: 1500, info: { message: 'Front Door unlocked' }, meta_data: { action_type: 'manual' } },
    ],
  ];
  return Array.from({ length: 130 }, (_, index) => {
    const [device, event] = kinds[index % kinds.length] ?? [];
    return eventOf(unitId, device, event ?? {}, moment({ hours: -1 - index * 5 }));
  });
}

export const eventOf = (
  unit_id: number,
  device: UnitDevice | undefined,
  event: DeviceEvent,
  inserted_at = moment({}),
): UnitEvent => ({
  ...event,
  unit_id,
  inserted_at,
  device_id: device?.id,
  resource: device && { id: device.id, identifier: device.identifier, type: device.type, name: device.name },
});

const profiles = (): DeviceProfile[] => [
  {
    id: 1,
    friendly_name: 'Smart plug',
    default_name: 'Plug',
    setup_instructions: [
      'Plug it into an outlet near the hub.',
      'Hold its button until the light blinks.',
      'Wait until the light stays on.',
    ],
    test_instructions: {
      before: ['Look at the light of the plug.', 'Press "Run Test".'],
      after: ['Did the light go on?'],
    },
    test_payload: { command: { device_address: '', name: 'on' } },
    test_wait_timeout: 10_000,
  },
  {
    id: 2,
    friendly_name: 'Door lock',
    default_name: 'Door',
    setup_instructions: ['Open the battery cover.', 'Enter the master code, then press 7 and 1.'],
    test_instructions: {
      before: ['Leave the door open.', 'Watch the bolt.'],
      after: ['Did the bolt move?'],
    },
    test_payload: { command: { device_address: '', name: 'lock' } },
  },
];

const permissions = (): LockCodePermission[] => [
  { type: 'resident', create: true, update: true, extend: false, delete: true },
  { type: 'temporary', create: true, update: true, extend: true, delete: true },
];

export const seedSmartHomes = () => ({
  devices: byId(homes.flatMap(devicesOf)),
  /** By the lock's id. */
  lock_codes: Object.assign({}, ...homes.map(codesOf)) as Record<string, LockCode[]>,
  lock_code_permissions: permissions(),
  device_events: homes.flatMap(eventsOf),
  device_profiles: profiles(),
});
