import type { Device, DeviceStateData } from '@core/api/types';

// A device shows what the resident asked of it until it has reported how it stands since, or the hub has refused. What
// it reported stays beside it, so that nothing has to be put back: a refused request just goes.

type Request = {
  key: string;
  wanted: DeviceStateData;
  /** The hub has taken it. Whatever the device reports from now on is what came of it. */
  isAccepted?: boolean;
};
export type KnownDevice = Device & {
  /** The oldest first. The last one that wants a field wins. */
  requests?: Request[];
  /** Reported since the device list was last asked for: the list may have been written before. */
  news?: DeviceStateData;
};

type Field = keyof DeviceStateData;
const fieldsOf = (data: DeviceStateData) => Object.keys(data) as Field[];

/** What is left of a request whose other fields have been settled. */
const without = (fields: Field[], request: Request): Request[] => {
  const left = Object.entries(request.wanted).filter(([field]) => !fields.includes(field as Field));
  return left.length > 0 ? [{ ...request, wanted: Object.fromEntries(left) }] : [];
};

export const ask = (device: KnownDevice, request: Request): KnownDevice => ({
  ...device,
  requests: [...(device.requests ?? []), request],
});

/**
 * The hub works off its commands in order. So a report that agrees with the oldest request for a field is its result,
 * and one that doesn't was sent before, unless the hub has accepted the request already.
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

/** The hub will do it. Requests for the same that it got before don't matter any more. */
export function accept(device: KnownDevice, key: string): KnownDevice {
  const { requests = [] } = device;
  const position = requests.findIndex((request) => request.key === key);
  const accepted = requests[position];
  if (!accepted) return device; // reported already, and perhaps changed since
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

/** Whether the device shows this request: not all of it has been reported, or followed by others for the same. */
export function isShown({ requests = [] }: KnownDevice, key: string): boolean {
  const position = requests.findIndex((request) => request.key === key);
  const later = requests.slice(position + 1);
  return fieldsOf(requests[position]?.wanted ?? {}).some((field) =>
    later.every(({ wanted }) => !(field in wanted)),
  );
}

export const getShownState = ({ last_state, requests = [] }: KnownDevice): DeviceStateData =>
  Object.assign({}, last_state?.data, ...requests.map(({ wanted }) => wanted));

/** From now on a list is on its way. */
export const expectList = (device: KnownDevice): KnownDevice =>
  device.news ? { ...device, news: undefined } : device;

/** What the list says of a device, and what is known since. It may have been written before a request was carried out. */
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

/** After a restart nobody waits for the hub's answer any more. */
export const withoutRequests = (devices: Record<string, KnownDevice>): Record<string, KnownDevice> =>
  Object.fromEntries(Object.entries(devices).map(([id, { requests, news, ...device }]) => [id, device]));
