import { api, ApiError } from '@core/api';
import type { Id } from '@core/api/types';
import { appMessages } from '@/vocabulary/appMessages';
import { changeAtOnce } from '@/store/carryOut';
import { type ActionOf, call, put, select } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import { unitSelector } from '@/store/unit/selectors';
import { amenityAction } from './actions';
import { amenitySelector } from './selectors';

const { markCancelled, reservationsChanged } = amenityAction;

/** What is no longer there is cancelled: the answer to an earlier press may have got lost. */
function* cancel(propertyId: Id, reservationUuid: string) {
  try {
    yield* call(api.cancelReservation, propertyId, reservationUuid);
  } catch (error) {
    if (!(error instanceof ApiError && error.statusCode === 404)) throw error;
  }
}

/** Goes on when the list of reservations is left: what shows them has to know. */
export function* cancelReservation({ reservationUuid, amenityName }: ActionOf<'CANCEL_RESERVATION'>) {
  const cancelled = yield* select(amenitySelector.getCancelled);
  if (cancelled.includes(reservationUuid)) return;
  const propertyId = yield* select(unitSelector.getPropertyId);
  const isDone = yield* changeAtOnce(
    markCancelled(reservationUuid, true),
    markCancelled(reservationUuid, false),
    () => cancel(propertyId, reservationUuid),
    appMessages.cancelReservationError,
  );
  if (!isDone) return;
  yield* put(reservationsChanged());
  yield* put(
    messageAction.showMessage(appMessages.cancelReservationSuccess(amenityName), { type: 'success' }),
  );
}
