import type { DeviceEvent } from '@core/api/types';
import { commonHelpers } from '@/vocabulary/commonHelpers';

type Write = (event: DeviceEvent) => string;

const getMessage = ({ info }: DeviceEvent) => info?.message ?? '';
const by = ({ user_name }: DeviceEvent) => (user_name ? ` by ${user_name}` : '');
const getCodeKind = ({ meta_data }: DeviceEvent) =>
  meta_data?.user_code_1 === undefined ? 'temporary' : 'resident';

const code =
  (verb: string): Write =>
  (event) =>
    `${getCodeKind(event)} code ${verb}${by(event)}`;
const changed =
  (getValue: (details: NonNullable<DeviceEvent['meta_data']>) => string | number | undefined): Write =>
  (event) =>
    `${getMessage(event)} to ${getValue(event.meta_data ?? {}) ?? 'unknown'}${by(event)}`;
const turned =
  (state: string): Write =>
  (event) =>
    `${event.resource?.name || 'device'} turned ${state}${by(event)}`;

const keypadEndings: Partial<Record<string, string>> = {
  temporary: ' using temporary code',
  resident: ' using resident code',
  'lock button': ' using keypad',
};

/** Says how the door was locked or unlocked or, when that is unknown, by whom. */
const locked: Write = (event) => {
  const { action_type, code_index = '' } = event.meta_data ?? {};
  const endings: Partial<Record<string, string>> = {
    manual: ' with key',
    keypad: keypadEndings[code_index],
    auto: ' automatically',
  };
  return getMessage(event) + (endings[action_type ?? ''] ?? by(event));
};

const writers: Partial<Record<number, Write>> = {
  0: (event) => `disconnected${by(event)}`,
  1200: code('used'),
  1300: code('created'),
  1310: code('deleted'),
  1400: locked,
  1500: locked,
  2100: changed(({ system_mode }) => system_mode),
  2300: changed(({ occ_heat_sp }) => occ_heat_sp && `${occ_heat_sp}°`),
  2400: changed(({ occ_cool_sp }) => occ_cool_sp && `${occ_cool_sp}°`),
  3000: turned('on'),
  3100: turned('off'),
};
const writeOther: Write = (event) => getMessage(event) + by(event);

export const formatEventMessage: Write = (event) =>
  commonHelpers.toLowerCaseWords((writers[event.event_code ?? -1] ?? writeOther)(event));
