import type { DeviceStateData } from '@core/api/types';

/**
 * What the app pushes to a unit's hub as "command": the device's identifier and the state that it is to take, field by
 * field as the hub reports them. The hub answers the push, then tells everyone the new state as an "update".
 */
export type HubCommand = {
  /** Comes back in the hub's later answer, for commands that have one. */
  tag?: string;
  command: { device_address: string } & Partial<DeviceStateData>;
};
