import type { DeviceStateData } from '@core/api/types';
import { deviceTypes } from '@/vocabulary/devices';
import { isRecord, textOf } from '../http/body';
import type { UnitDevice } from '../state/homes';
import type { User } from '../state/people';
import type { World } from '../world';
import type { Channels } from './phoenix';

type Broadcast = (topic: string, event: string, payload: unknown) => void;

const topicOf = (hub: string) => `device:${hub}`;

/** The heater's own word for the mode that it reports as heating. */
const reported = (state: object) =>
  'system_mode' in state && state.system_mode === 'comfort' ? { ...state, system_mode: 'heat' } : state;

/** The hubs of all homes: each listens to the people who live there. */
export function createHubs(world: World, broadcast: Broadcast): Channels {
  const devicesOf = (user: User) =>
    Object.values(world.state.devices).filter((device) => device.unit_id === user.unit_id);

  const isOwnHub = (user: User, topic: string) =>
    devicesOf(user).some(({ type, identifier }) => type === deviceTypes.HUB && topicOf(identifier) === topic);

  function change(device: UnitDevice, state: Partial<DeviceStateData>) {
    device.last_state = { data: { ...device.last_state?.data, ...reported(state) } };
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
      const { device_address, ...state } = payload.command;
      const device = devicesOf(user).find(({ identifier }) => identifier === textOf(device_address));
      if (!device) throw new Error('unknown device');
      change(device, state);
      broadcast(topic, 'update', { body: { ...reported(state), id: device.id } });
    },
  };
}
