import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import type { KeptPackage } from '../state/packages';
import { lookUp } from '../state/records';
import { ownRecord } from './people';

const record = ({ history, user_id, ...parcel }: KeptPackage) => parcel;

function ownPackage({ user, world }: UserCall, id: string): KeptPackage {
  const parcel = lookUp(world.state.packages, id);
  if (parcel?.user_id !== user.id) throw new Refusal(404, 'There is no such package.', 'not_found');
  return parcel;
}

export const packageRoutes = [
  resident.get('/users/:id/packages', (call, id) => {
    const { id: userId } = ownRecord(call, id);
    return Object.values(call.world.state.packages)
      .filter(({ user_id }) => user_id === userId)
      .map(record);
  }),
  resident.get('/packages/:id', (call, id) => record(ownPackage(call, id))),
  resident.get('/packages/:id/history', (call, id) => ownPackage(call, id).history),
];
