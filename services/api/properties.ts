import { addressOf } from '../addresses';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { ownRecord, ownUnit } from './people';

export function ownProperty(call: UserCall, id: string) {
  const property = call.world.state.properties[id];
  if (!property || ownUnit(call, call.user.unit_id ?? '').property_id !== property.id)
    throw new Refusal(403, 'This is not your property.', 'forbidden');
  return property;
}

const ownHome = (call: UserCall, userId: string) => {
  ownRecord(call, userId);
  return ownUnit(call, call.user.unit_id ?? '');
};

export const propertyRoutes = [
  resident.get('/properties/:id/info', (call, id) => ownProperty(call, id).info),
  resident.get('/properties/:id/staff', (call, id) => ({ data: ownProperty(call, id).staff })),
  resident.get('/properties/:id/items', (call, id) => ownProperty(call, id).items),
  resident.get('/users/payment-link', () => ({ rent: addressOf('pages', '/rent') })),
  resident.get('/users/:id/balance', (call, id) => ownHome(call, id).balance),
  resident.get(
    '/users/:id/access-code',
    (call, id) => ownProperty(call, String(ownHome(call, id).property_id)).access_code,
  ),
];
