import { rest } from './configuration';
import { getList, getWithHeaders, send } from './http';
import { Device, DeviceEvent, DeviceProfile, type Id } from './types';

type UnitId = Id | undefined;

/** The same calendar day one month before, or that month's last day. */
function monthBefore(day: Date): string {
  const [year, month] = [day.getFullYear(), day.getMonth()];
  const lastDay = new Date(year, month, 0).getDate();
  const before = new Date(year, month - 1, Math.min(day.getDate(), lastDay));
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return `${before.getFullYear()}-${twoDigits(before.getMonth() + 1)}-${twoDigits(before.getDate())}`;
}

// The start of the history is fixed when the app starts, so that the pages fit together. The first field has no "=":
// the server reads the comparison from the name.
const historyStart = encodeURI(`inserted_at > ${monthBefore(new Date())}T00:00:00.000Z`);
const excludedEvents = '0,3,4,100,200,2200,4000,5001,5002,5003,6001,6003,20001,20002,20003';
const historyFilter = () => `${historyStart}&exclude_event_codes=${excludedEvents}`;

const deviceFilter = (types?: string | readonly string[]) => () =>
  types?.length ? `device_type=${[types].flat().map(encodeURIComponent).join()}` : '';

export const devices = {
  getDevices: (unitId: UnitId) => getList(Device, rest`/devices?unit_id=${unitId}`),
  getDeviceProfiles: () => getList(DeviceProfile, rest`/devices/profiles?tested=true`),
  addHub: (unitId: UnitId, code: string) => send('POST', rest`/devices/hub_code`, { code, unit_id: unitId }),
  updateDevice: (deviceId: Id, name: string) => send('PUT', rest`/devices/${deviceId}`, { name }),
  unassignDevice: (deviceId: Id) => send('PUT', rest`/devices/${deviceId}/unassign`, null),
  deleteDevice: (deviceId: Id) => send('DELETE', rest`/devices/${deviceId}`),

  getHistory: (unitId: UnitId, page: number, deviceTypes?: string | readonly string[]) =>
    getWithHeaders(
      DeviceEvent,
      rest`/events?${historyFilter}&unit_id=${unitId}&page=${page}&page_size=50&${deviceFilter(deviceTypes)}`,
    ),
};
