import { sameId } from '@core/utils/sameId';
import { textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { ownProperty } from './properties';

function amenitiesOf(call: UserCall, propertyId: string) {
  ownProperty(call, propertyId);
  return call.world.state.amenities;
}

function findAmenity(call: UserCall, propertyId: string, id: string) {
  const amenity = amenitiesOf(call, propertyId).find((one) => sameId(one.id, id));
  if (!amenity) throw new Refusal(404, 'There is no such amenity.', 'not_found');
  return amenity;
}

const fields = ['description', 'start_date', 'start_time', 'end_date', 'end_time'] as const;

export const amenityRequestRoutes = [
  resident.get('/properties/:property/amenities', amenitiesOf),
  resident.get('/properties/:property/amenities/:id', findAmenity),
  resident.post('/properties/:property/amenities/:id/send_request_reservation', (call, property, id) => {
    const amenity = findAmenity(call, property, id);
    if (amenity.type !== 'reservable') throw new Refusal(422, 'This can’t be reserved.', 'not_reservable');
    const given = fields.filter((field) => call.body[field] !== undefined);
    call.world.state.amenity_requests.push({
      ...Object.fromEntries(given.map((field) => [field, textOf(call.body[field])])),
      amenity_id: Number(amenity.id),
      user_id: call.user.id,
    });
    return {};
  }),
];
