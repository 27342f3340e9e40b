import { textOf, isRecord } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { newSchedule, type Unit } from '../state/homes';
import { merged } from '../state/merge';
import { ownUnit } from './people';

function unitRecord({ world: { state } }: UserCall, { property_id, documents, balance, ...unit }: Unit) {
  const property = state.properties[property_id];
  if (!property) return unit;
  const { info, staff, items, access_code, branding, ...known } = property;
  return { ...unit, property: known };
}

function homeWithSchedule(call: UserCall, id: string) {
  const unit = ownUnit(call, call.user.unit_id ?? '');
  if (!unit.schedule || String(unit.schedule.id) !== id)
    throw new Refusal(404, 'There is no such schedule.', 'not_found');
  return { unit, schedule: unit.schedule };
}

/** The request has only the changed fields of each day. */
function changeSchedule({ body }: UserCall, schedule: NonNullable<Unit['schedule']>) {
  if (body.template) schedule.name = textOf(body.template);
  if (isRecord(body.schedule_items))
    Object.assign(schedule, merged(schedule, { schedule_items: body.schedule_items }));
  return schedule;
}

export const unitRoutes = [
  resident.get('/units/:id', (call, id) => unitRecord(call, ownUnit(call, id))),

  resident.get('/units/:id/documents', (call, id) => ownUnit(call, id).documents),

  resident.put('/units/:id/schedule_state/:state', (call, id, state) => {
    const unit = ownUnit(call, id);
    if (state !== 'home' && state !== 'away')
      throw new Refusal(422, 'A home is at home or away.', 'invalid_state');
    unit.schedule_state = state;
    return {};
  }),

  resident.post('/schedules', (call) => {
    const unit = ownUnit(call, textOf(call.body.unit_id));
    unit.schedule = newSchedule(unit.id + 500, 'nine-to-five');
    return changeSchedule(call, unit.schedule);
  }),

  resident.put('/schedules/:id', (call, id) => changeSchedule(call, homeWithSchedule(call, id).schedule)),

  resident.put('/schedules/:id/:action', (call, id, action) => {
    const { schedule } = homeWithSchedule(call, id);
    if (action !== 'enable' && action !== 'disable')
      throw new Refusal(404, 'A schedule can be enabled and disabled.', 'not_found');
    schedule.enabled = action === 'enable';
    return {};
  }),
];
