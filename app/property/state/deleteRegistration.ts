import { api } from '@core/api';
import type { Id } from '@core/api/types';
import type { RegistrationType } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { changeAtOnce } from '@/store/carryOut';
import { type ActionOf, call, put, select } from '@/store/effects';
import { registrationAction, type RegistrationKey } from './actions';
import { registrationSelector } from './selectors';

const { markRegistration } = registrationAction;

const requests: Record<RegistrationType, (id: Id, userId: Id | undefined) => Promise<unknown>> = {
  pet: (id) => api.deletePet(id),
  vehicle: (id, userId) => api.deleteVehicle({ resource: 'users', resourceId: userId, vehicleId: id }),
  visitor: (id) => api.deleteVisitor(id),
};

export function* deleteRegistration({ registrationType, id }: ActionOf<'DELETE_REGISTRATION'>) {
  const key: RegistrationKey = `${registrationType}/${id}`;
  const removed = yield* select(registrationSelector.getRemoved);
  if (removed[key]) return;
  const userId = yield* select(authSelector.getUserId);
  const isDone = yield* changeAtOnce(
    markRegistration(key, 'asked'),
    markRegistration(key),
    () => call(requests[registrationType], id, userId),
    (error) => appMessages.failedToDeleteRegistration(registrationType, error),
  );
  if (isDone) yield* put(markRegistration(key, 'done'));
}
