import type { Device, DeviceStateData } from '@core/api/types';

// A device shows the state that the resident requested until it has reported a new one or the hub has refused. The
// reported state is kept apart from the requests, so a refused request is just removed.

type Request = {
  key: string;
  wanted: DeviceStateData;
  /** The hub has accepted it: what the device reports from now on is the result. */
  isAccepted?: boolean;
};
export type KnownDevice = Device & {
  /** Oldest first. For each field the last request counts. */
  requests?: Request[];
  /** What the device has reported since the list was requested. The list may be older. */
  news?: DeviceStateData;
};

type Field = keyof DeviceStateData;
const fieldsOf = (data: DeviceStateData) => Object.keys(data) as Field[];

/** Removes settled fields from a request, and the request when none is left. */
const without = (fields: Field[], request: Request): Request[] => {
  const left = Object.entries(request.wanted).filter(([field]) => !fields.includes(field as Field));
  return left.length > 0 ? [{ ...request, wanted: Object.fromEntries(left) }] : [];
};

export const ask = (device: KnownDevice, request: Request): KnownDevice => ({
  ...device,
  requests: [...(device.requests ?? []), request],
});

/**
 * The hub carries out commands in order. So a report that matches the oldest request for a field is its result. A
 * different report is older than the request, unless the hub has already accepted the request.
 */
export function report(device: KnownDevice, data: DeviceStateData): KnownDevice {
  const seen = new Set<Field>();
  const requests = device.requests?.flatMap((request) => {
    const first = fieldsOf(request.wanted).filter((field) => !seen.has(field));
    first.forEach((field) => seen.add(field));
    const isResult = (field: Field) =>
      request.isAccepted ? field in data : data[field] === request.wanted[field];
    return without(first.filter(isResult), request);
  });
  return {
    ...device,
    last_state: { ...device.last_state, data: { ...device.last_state?.data, ...data } },
    news: { ...device.news, ...data },
    requests,
  };
}

/** The hub has accepted the request, which settles earlier ones for the same fields. */
export function accept(device: KnownDevice, key: string): KnownDevice {
  const { requests = [] } = device;
  const position = requests.findIndex((request) => request.key === key);
  const accepted = requests[position];
  if (!accepted) return device; // the device has already reported the result
  const earlier = requests.slice(0, position);
  const left = earlier.flatMap((request) => without(fieldsOf(accepted.wanted), request));
  return {
    ...device,
    requests: [...left, { ...accepted, isAccepted: true }, ...requests.slice(position + 1)],
  };
}

export const refuse = (device: KnownDevice, key: string): KnownDevice => ({
  ...device,
  requests: device.requests?.filter((request) => request.key !== key),
});

/** Whether any field of the request is still shown: neither reported nor overridden by a later request. */
export function isShown({ requests = [] }: KnownDevice, key: string): boolean {
  const position = requests.findIndex((request) => request.key === key);
  const later = requests.slice(position + 1);
  return fieldsOf(requests[position]?.wanted ?? {}).some((field) =>
    later.every(({ wanted }) => !(field in wanted)),
  );
}

/** Whether the device has reported another state than the wanted one, which nobody has requested since. */
export const isUndone = ({ last_state, requests = [] }: KnownDevice, wanted: DeviceStateData) =>
  fieldsOf(wanted).some(
    (field) =>
      last_state?.data?.[field] !== wanted[field] && requests.every((request) => !(field in request.wanted)),
  );

export const getShownState = ({ last_state, requests = [] }: KnownDevice): DeviceStateData =>
  Object.assign({}, last_state?.data, ...requests.map(({ wanted }) => wanted));

/** Called when the device list is requested. */
export const expectList = (device: KnownDevice): KnownDevice =>
  device.news ? { ...device, news: undefined } : device;

/** Applies later reports and open requests to a device of a new list, which may be older than they are. */
export function renew(before: KnownDevice | undefined, listed: Device): KnownDevice {
  if (!before?.news && !before?.requests) return listed;
  const { news, requests } = before;
  const data: DeviceStateData = { ...listed.last_state?.data, ...news };
  const isDone = (wanted: DeviceStateData) =>
    fieldsOf(wanted).every((field) => data[field] === wanted[field]);
  return {
    ...listed,
    last_state: { ...listed.last_state, data },
    requests: requests?.filter(({ isAccepted, wanted }) => !(isAccepted && isDone(wanted))),
  };
}

/** After a restart no worker waits for the hub's answers. */
export const withoutRequests = (devices: Record<string, KnownDevice>): Record<string, KnownDevice> =>
  Object.fromEntries(Object.entries(devices).map(([id, { requests, news, ...device }]) => [id, device]));
