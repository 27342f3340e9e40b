import type { Id } from './common';

export type DeviceStateData = {
  state?: string;
  system_mode?: string;
  fan_mode?: string;
  current_temp?: number;
  occ_heat_sp?: number;
  occ_cool_sp?: number;
  cellular?: boolean;
  wifi_connected?: boolean;
  wifi_ssid?: string;
  wifi_channel_id?: string;
};

export type Device = {
  id: Id;
  identifier?: string;
  type: string;
  parent_identifier?: string;
  name?: string;
  battery?: number | null;
  system_metadata?: { subtype?: string; fw_version?: string };
  profile?: { removal_instructions?: string[] };
  last_state?: { data?: DeviceStateData };
};

export type DeviceProfile = {
  id: Id;
  friendly_name?: string;
  default_name?: string;
  setup_instructions?: string[];
  test_instructions?: { before?: string[]; after?: string[] };
  test_payload?: { command?: { device_address?: string } & Record<string, unknown> };
  test_wait_timeout?: number;
};

/** Whole seconds since 1970. */
type Seconds = number;

/** What the hub tells of a keypad code. */
export type LockCodeInfo = {
  resource_code_id: Id;
  /** The category that the code belongs to. */
  type: string;
  code: string;
  expiration?: Seconds | null;
  confirmed?: boolean;
};
export type LockCode = Omit<LockCodeInfo, 'resource_code_id'> & { id: Id };
/** What the signed-in user may do with the codes of one category. */
export type LockCodePermission = { type: string } & Partial<
  Record<'create' | 'update' | 'extend' | 'delete', boolean>
>;

export type WifiNetwork = { ssid: string; channel?: string; security?: string };

/** A message of the hub's channel, or one line of the device history. */
export type DeviceEvent = {
  event_code?: number;
  device_id?: Id;
  resource_id?: Id;
  resource?: { id?: Id; identifier?: string; type?: string; name?: string };
  /** What a device reports of its state. */
  body?: { id: Id } & DeviceStateData;
  /** The hub's own answer to the command with this tag. */
  tag?: string;
  status?: string;
  response?: { result?: unknown; error?: unknown };
  user_name?: string;
  info?: { message?: string };
  meta_data?: {
    action_type?: string;
    code_index?: string;
    user_code_1?: string;
    system_mode?: string;
    occ_heat_sp?: number;
    occ_cool_sp?: number;
  } & Partial<LockCodeInfo>;
  inserted_at?: string;
};
