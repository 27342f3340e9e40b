import {
  anything,
  date,
  extend,
  flag,
  type Infer,
  listOf,
  number,
  record,
  required,
  text,
  wholeRecord,
} from '../schema';
import { Id } from './common';

export const DeviceStateData = record({
  state: text,
  system_mode: text,
  fan_mode: text,
  current_temp: number,
  occ_heat_sp: number,
  occ_cool_sp: number,
  cellular: flag,
  wifi_connected: flag,
  wifi_ssid: text,
  wifi_channel_id: text,
});
export type DeviceStateData = Infer<typeof DeviceStateData>;

export const Device = record({
  id: required(Id),
  identifier: text,
  type: required(text),
  parent_identifier: text,
  name: text,
  battery: number,
  system_metadata: record({ subtype: text, fw_version: text }),
  profile: record({ removal_instructions: listOf(text) }),
  last_state: record({ data: DeviceStateData }),
});
export type Device = Infer<typeof Device>;

export const DeviceProfile = record({
  id: required(Id),
  friendly_name: text,
  default_name: text,
  setup_instructions: listOf(text),
  test_instructions: record({ before: listOf(text), after: listOf(text) }),
  test_payload: record({ command: wholeRecord({ device_address: text }) }),
  test_wait_timeout: number,
});
export type DeviceProfile = Infer<typeof DeviceProfile>;

/** Whole seconds since 1970. */
const seconds = number;

const codeFields = {
  /** The category that the code belongs to. */
  type: required(text),
  code: required(text),
  expiration: seconds,
  confirmed: flag,
};
/** A keypad code as the hub reports it. */
export const LockCodeInfo = record({ ...codeFields, resource_code_id: required(Id) });
export type LockCodeInfo = Infer<typeof LockCodeInfo>;

export const LockCode = record({ ...codeFields, id: required(Id) });
export type LockCode = Infer<typeof LockCode>;
export const LockCodes = listOf(LockCode);

/** What the signed-in user may do with the codes of one category. */
export const LockCodePermission = record({
  type: required(text),
  create: flag,
  update: flag,
  extend: flag,
  delete: flag,
});
export type LockCodePermission = Infer<typeof LockCodePermission>;

export const WifiNetwork = record({ ssid: required(text), channel: text, security: text });
export type WifiNetwork = Infer<typeof WifiNetwork>;
/** What the hub found in a scan. */
export const WifiNetworks = record({ networks: listOf(WifiNetwork) });

/** A message of the hub's channel, or one line of the device history. */
export const DeviceEvent = record({
  event_code: number,
  device_id: Id,
  resource_id: Id,
  resource: record({ id: Id, identifier: text, type: text, name: text }),
  /** The state that a device reports. */
  body: extend(DeviceStateData, { id: required(Id) }),
  /** Identifies the command that the hub answers. */
  tag: text,
  status: text,
  response: record({ result: anything, error: anything }),
  user_name: text,
  info: record({ message: text }),
  meta_data: record({
    action_type: text,
    code_index: text,
    user_code_1: text,
    system_mode: text,
    occ_heat_sp: number,
    occ_cool_sp: number,
    resource_code_id: Id,
    type: text,
    code: text,
    expiration: seconds,
    confirmed: flag,
  }),
  inserted_at: date,
});
export type DeviceEvent = Infer<typeof DeviceEvent>;
