import type { Id, LockCode, LockCodeInfo, WifiNetwork } from '@core/api/types';
import { id } from '@core/utils/id';

// The commands that the app pushes to a unit's hub, and the hub's answers. The local hub uses the same. The push itself
// is answered at once. The hub's own answer to a command with a tag comes later, to everyone on its channel.

type Setpoints = { occ_heat_sp?: number; occ_cool_sp?: number };

type Instruction =
  | { name: 'include' | 'exclude' | 'update' | 'restart' | 'scan_wifi' | 'forget_wifi' }
  | { name: 'setup_wifi'; ssid: string; channel: string; security_type: string; password: string }
  | { name: 'mode'; system_mode: string }
  | { name: 'fan_mode'; fan_mode: string }
  | ({ name: 'setpoints' } & Setpoints)
  | { name: 'lock' | 'unlock' | 'sync' | 'status' }
  | { name: 'create_code'; code: string; type: string; unit_id: Id }
  | { name: 'edit_code'; resource_code_id: Id; code: string }
  /** `expiration` in whole seconds since 1970. */
  | { name: 'extend_code'; resource_code_id: Id; expiration: number }
  | { name: 'delete_code'; resource_code_id: Id }
  | { name: 'on' | 'off' };

export type HubCommand = { tag?: string; command: { device_address: string } & Instruction };
export type TaggedCommand = HubCommand & { tag: string };

export type HubAnswer = {
  tag: string;
  /** A code that is deleted is "processed". */
  status: 'success' | 'processed' | 'error';
  response: { result?: LockCodeInfo | LockCode[] | { networks: WifiNetwork[] }; error?: string };
};

const command = (device_address: string, instruction: Instruction): HubCommand => ({
  command: { device_address, ...instruction },
});
const tagged = (device_address: string, instruction: Instruction): TaggedCommand => ({
  tag: id.generateId(),
  ...command(device_address, instruction),
});

/** Each takes the identifier of the device that it is for. */
export const commands = {
  hub: {
    include: (hub: string) => command(hub, { name: 'include' }),
    exclude: (hub: string) => command(hub, { name: 'exclude' }),
    update: (hub: string) => command(hub, { name: 'update' }),
    restart: (hub: string) => command(hub, { name: 'restart' }),
    scanWifi: (hub: string) => tagged(hub, { name: 'scan_wifi' }),
    setupWifi: (
      hub: string,
      network: { ssid: string; channel: string; securityType: string; password: string },
    ) => {
      const { securityType: security_type, ...rest } = network;
      return tagged(hub, { name: 'setup_wifi', security_type, ...rest });
    },
    forgetWifi: (hub: string) => tagged(hub, { name: 'forget_wifi' }),
  },
  thermostat: {
    mode: (thermostat: string, system_mode: string) => command(thermostat, { name: 'mode', system_mode }),
    fanMode: (thermostat: string, fan_mode: string) => command(thermostat, { name: 'fan_mode', fan_mode }),
    /** A setpoint that isn't given stays as it is. */
    setpoints: (thermostat: string, setpoints: Setpoints) =>
      command(thermostat, { name: 'setpoints', ...setpoints }),
  },
  lock: {
    lock: (lock: string) => command(lock, { name: 'lock' }),
    unlock: (lock: string) => command(lock, { name: 'unlock' }),
    /** Makes the hub read the lock's codes again and report what has changed. */
    sync: (lock: string) => command(lock, { name: 'sync' }),
    status: (lock: string) => tagged(lock, { name: 'status' }),
    createCode: (lock: string, { code, type, unitId: unit_id }: { code: string; type: string; unitId: Id }) =>
      tagged(lock, { name: 'create_code', code, type, unit_id }),
    editCode: (lock: string, resource_code_id: Id, code: string) =>
      tagged(lock, { name: 'edit_code', resource_code_id, code }),
    extendCode: (lock: string, resource_code_id: Id, expiration: number) =>
      tagged(lock, { name: 'extend_code', resource_code_id, expiration }),
    deleteCode: (lock: string, resource_code_id: Id) =>
      tagged(lock, { name: 'delete_code', resource_code_id }),
  },
  switch: {
    on: (device: string) => command(device, { name: 'on' }),
    off: (device: string) => command(device, { name: 'off' }),
  },
};
