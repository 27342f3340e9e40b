import { textOf } from '../http/body';
import { pageOf, Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { ownRecord, ownUnit } from '../api/people';
import { deviceTypes } from '@/vocabulary/devices';
import type { UnitDevice } from '../state/smartHomes';

function ownDevice({ world, user }: UserCall, id: string): UnitDevice {
  const device = world.state.devices[id];
  if (!device || device.unit_id !== user.unit_id)
    throw new Refusal(404, 'There is no such device in your home.', 'not_found');
  return device;
}

function remove(call: UserCall, id: string) {
  delete call.world.state.devices[ownDevice(call, id).id];
  return {};
}

const listOf = (query: URLSearchParams, name: string) => (query.get(name) ?? '').split(',').filter(Boolean);

/** The filter is sent as the name of a query field without a value: "inserted_at > 2026-01-01T00:00:00.000Z". */
function startOf(query: URLSearchParams): number {
  const field = [...query.keys()].find((name) => name.startsWith('inserted_at > ')) ?? '';
  return Date.parse(field.slice('inserted_at > '.length)) || 0;
}

function pageOfEvents({ world, query }: UserCall, unitId: number) {
  const excluded = listOf(query, 'exclude_event_codes');
  const types = listOf(query, 'device_type');
  const start = startOf(query);
  const events = world.state.device_events.filter(
    ({ unit_id, event_code, resource, inserted_at }) =>
      unit_id === unitId &&
      Date.parse(inserted_at) >= start &&
      !excluded.includes(String(event_code)) &&
      (types.length === 0 || types.includes(resource?.type ?? '')),
  );
  return pageOf(events, query, Number(query.get('page_size')) || 50);
}

export const deviceRoutes = [
  resident.get('/devices', (call) => {
    const unit = ownUnit(call, call.query.get('unit_id') ?? '');
    return Object.values(call.world.state.devices).filter((device) => device.unit_id === unit.id);
  }),

  resident.get('/devices/profiles', ({ world }) => world.state.device_profiles),

  resident.post('/devices/hub_code', (call) => {
    const unit = ownUnit(call, textOf(call.body.unit_id));
    const code = textOf(call.body.code);
    if (!code) throw new Refusal(422, 'The install code is missing.', 'blank');
    const id = unit.id * 10;
    const hub = { id, identifier: `HUB-${unit.id}`, unit_id: unit.id, type: deviceTypes.HUB, name: 'Hub' };
    return (call.world.state.devices[id] ??= hub);
  }),

  resident.put('/devices/:id', (call, id) => {
    const name = textOf(call.body.name).trim();
    if (!name) throw new Refusal(422, 'The name is missing.', 'blank');
    return Object.assign(ownDevice(call, id), { name });
  }),

  resident.put('/devices/:id/unassign', remove),
  resident.delete('/devices/:id', remove),

  resident.get('/events', (call) => pageOfEvents(call, ownUnit(call, call.query.get('unit_id') ?? '').id)),

  resident.post('/users/:id/lock_code_permissions', (call, id) => {
    ownRecord(call, id);
    return { permissions: call.world.state.lock_code_permissions };
  }),
];
