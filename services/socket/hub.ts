import { setTimeout as sleep } from 'node:timers/promises';
import type { DeviceEvent, DeviceStateData, LockCode, LockCodeInfo } from '@core/api/types';
import {
  deviceTypes,
  eventCodes,
  eventKeys,
  lockStates,
  switchStates,
  switchSubTypes,
} from '@/vocabulary/devices';
import type { HubAnswer } from '@/vocabulary/hubCommands';
import { type Effect, refuses, type Rules } from '../controls/rules';
import { fullName } from '../api/people';
import { isRecord, textOf, type Fields } from '../http/body';
import type { User } from '../state/people';
import { eventOf, type UnitDevice } from '../state/smartHomes';
import type { World } from '../world';
import type { Channels } from './phoenix';

type Broadcast = (topic: string, event: string, payload: unknown) => void;

/** Milliseconds. */
const ANSWERS_AFTER = 150;
const TELLS_CODES_AFTER = 300;
const FINDS_AFTER = 3000;

const topicOf = (hub: string) => `device:${hub}`;

/** A command that the hub has accepted and not yet carried out. */
type Order = { user: User; topic: string; device: UnitDevice; command: Fields };
type Result = HubAnswer['response']['result'];

/** The hubs of all homes. */
export function createHubs(world: World, broadcast: Broadcast, rules: Rules): Channels {
  const devicesOf = (user: User) =>
    Object.values(world.state.devices).filter((device) => device.unit_id === user.unit_id);

  const isOwnHub = (user: User, topic: string) =>
    devicesOf(user).some(({ type, identifier }) => type === deviceTypes.HUB && topicOf(identifier) === topic);

  const tell = (topic: string, event: DeviceEvent) => broadcast(topic, eventKeys.UPDATE, event);

  /** Drops what was scheduled before a reset of the services. */
  async function later(milliseconds: number, work: () => void) {
    const { state } = world;
    await sleep(milliseconds, undefined, { ref: false });
    if (state === world.state) work();
  }

  function report({ topic, device, user }: Order, state: DeviceStateData, event?: DeviceEvent) {
    device.last_state = { data: { ...device.last_state?.data, ...state } };
    tell(topic, { body: { ...state, id: device.id } });
    if (!event) return;
    const entry = { ...event, user_name: fullName(user) };
    world.state.device_events.unshift(eventOf(device.unit_id, device, entry));
  }

  const codesOf = ({ id }: UnitDevice): LockCode[] => (world.state.lock_codes[id] ??= []);
  const infoOf = ({ id, ...code }: LockCode): LockCodeInfo => ({ resource_code_id: id, ...code });

  function ownCode({ device, command }: Order): LockCode {
    const code = codesOf(device).find(({ id }) => String(id) === textOf(command.resource_code_id));
    if (!code) throw new Error('unknown code');
    return code;
  }

  /** Sent to everyone on the hub's channel. */
  function tellCode({ topic, device }: Order, event_code: number, info: Partial<LockCodeInfo>) {
    void later(TELLS_CODES_AFTER, () => tell(topic, { event_code, device_id: device.id, meta_data: info }));
  }

  function changeCode(order: Order, change: Partial<LockCode>): LockCodeInfo {
    const info = infoOf(Object.assign(ownCode(order), change));
    tellCode(order, eventCodes.LOCK_CODE_UPDATED, info);
    return info;
  }

  function createCode(order: Order): LockCodeInfo {
    const { command, device } = order;
    const ids = Object.values(world.state.lock_codes).flatMap((codes) => codes.map(({ id }) => Number(id)));
    const type = textOf(command.type);
    const code: LockCode = { id: Math.max(0, ...ids) + 1, type, code: textOf(command.code), confirmed: true };
    if (type === 'temporary') code.expiration = Math.floor(Date.now() / 1000) + 24 * 60 * 60;
    codesOf(device).push(code);
    tellCode(order, eventCodes.LOCK_CODE_CREATED, infoOf(code));
    return infoOf(code);
  }

  function deleteCode(order: Order): undefined {
    const { id } = ownCode(order);
    world.state.lock_codes[order.device.id] = codesOf(order.device).filter((code) => code.id !== id);
    tellCode(order, eventCodes.LOCK_CODE_DELETED, { resource_code_id: id });
  }

  /**
   * Finds a plug some seconds after the search has started, since the hub isn't told which device the resident has
   * chosen. The plug becomes a door lock if it is tested as one.
   */
  function include({ topic, device: hub }: Order) {
    void later(FINDS_AFTER, () => {
      const id = Math.max(...Object.values(world.state.devices).map((device) => device.id)) + 1;
      const { identifier: parent_identifier, unit_id } = hub;
      const identifier = `${parent_identifier}-${id}`;
      const resource = { id, identifier, type: deviceTypes.SWITCH, name: '' };
      world.state.devices[id] = {
        ...resource,
        parent_identifier,
        unit_id,
        system_metadata: { subtype: switchSubTypes.PLUG },
        last_state: { data: { state: switchStates.OFF } },
      };
      tell(topic, { event_code: eventCodes.DEVICE_CREATED, resource });
    });
  }

  /** Removes the device that was added last. */
  function exclude({ topic, device: hub }: Order) {
    void later(FINDS_AFTER, () => {
      const last = Object.values(world.state.devices).findLast(
        (device) => device.parent_identifier === hub.identifier,
      );
      if (!last) return;
      delete world.state.devices[last.id];
      tell(topic, { event_code: eventCodes.DEVICE_DELETED, resource_id: last.id });
    });
  }

  const locked = (state: string, event_code: number) => (order: Order) => {
    order.device.type = deviceTypes.LOCK;
    const info = { message: `${order.device.name} ${state}` };
    report(order, { state }, { event_code, info, meta_data: { action_type: 'remote' } });
  };
  const switched = (state: string, event_code: number) => (order: Order) =>
    report(order, { state }, { event_code });

  /** Carries out a command by its name, and returns the result for the hub's answer. */
  const operations: Partial<Record<string, (order: Order) => Result | void>> = {
    include,
    exclude,
    update: () => {},
    restart: () => {},
    scan_wifi: () => ({
      networks: [
        { ssid: 'Rivera Home', channel: '6', security: 'WPA2' },
        { ssid: 'Larkspur Guests', channel: '11', security: 'none' },
      ],
    }),
    setup_wifi: (order) =>
      report(order, {
        wifi_connected: true,
        wifi_ssid: textOf(order.command.ssid),
        wifi_channel_id: textOf(order.command.channel),
      }),
    forget_wifi: (order) => report(order, { wifi_connected: false, wifi_ssid: '' }),

    lock: locked(lockStates.LOCKED, 1400),
    unlock: locked(lockStates.UNLOCKED, 1500),
    on: switched(switchStates.ON, 3000),
    off: switched(switchStates.OFF, 3100),

    /** Heaters report this mode as "heat". */
    mode: (order) => {
      const mode = textOf(order.command.system_mode);
      const system_mode = mode === 'comfort' ? 'heat' : mode;
      const info = { message: `${order.device.name} system mode changed` };
      report(order, { system_mode }, { event_code: 2100, info, meta_data: { system_mode } });
    },
    fan_mode: (order) => report(order, { fan_mode: textOf(order.command.fan_mode) }),
    setpoints: (order) => {
      const { occ_heat_sp: heat, occ_cool_sp: cool } = order.command;
      report(order, {
        ...(typeof heat === 'number' && { occ_heat_sp: heat }),
        ...(typeof cool === 'number' && { occ_cool_sp: cool }),
      });
    },

    sync: () => {},
    status: ({ device }) => codesOf(device),
    create_code: createCode,
    edit_code: (order) => changeCode(order, { code: textOf(order.command.code) }),
    extend_code: (order) => changeCode(order, { expiration: Number(order.command.expiration) }),
    delete_code: deleteCode,
  };

  /** Sends the hub's answer to everyone on its channel. */
  async function answer(order: Order, tag: string, effect: Effect, result: Result) {
    await rules.wait(effect);
    if (effect.drop) return;
    const done = order.command.name === 'delete_code' ? 'processed' : 'success';
    const given: HubAnswer = refuses(effect)
      ? { tag, status: 'error', response: { error: 'the hub refused' } }
      : { tag, status: done, response: { result } };
    void later(ANSWERS_AFTER, () => tell(order.topic, given));
  }

  return {
    admit(query) {
      const id = world.tokens.read('id', query.get('token') ?? '');
      return id === undefined ? undefined : world.state.users[id];
    },

    join(user, topic) {
      if (!isOwnHub(user, topic)) throw new Error('unmatched topic');
    },

    receive(user, topic, event, payload) {
      if (event !== 'command' || !isRecord(payload) || !isRecord(payload.command))
        throw new Error('unknown command');
      const { command } = payload;
      const name = textOf(command.name);
      const operation = Object.hasOwn(operations, name) ? operations[name] : undefined;
      if (!operation) throw new Error('unknown command');
      const address = textOf(command.device_address);
      const device = devicesOf(user).find(({ identifier }) => identifier === address);
      if (!device) throw new Error('unknown device');
      const order = { user, topic, device, command };
      if (!payload.tag) return void operation(order);
      const effect = rules.take({ service: 'socket', method: 'MESSAGE', path: topic, operation: 'answer' });
      const result = refuses(effect) ? undefined : (operation(order) ?? undefined);
      void answer(order, textOf(payload.tag), effect, result);
    },
  };
}
