import { api, ApiError } from '@core/api';
import type { Wish } from '@core/api/types';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { authSelector } from '@/store/authorization/selectors';
import { type ActionOf, call, put, select, take } from '@/store/effects';
import { profileSelector } from '@/store/profile/selectors';
import { unitSelector } from '@/store/unit/selectors';
import { sendOnce } from '../../state/sendOnce';
import { amenityAction, type Progress } from './actions';
import { amenitySelector } from './selectors';

type Sent = ActionOf<'RESERVE_FACILITY'>;

const follow = (formId: string, progress: Progress) => put(amenityAction.followReservation(formId, progress));

const traits = ['facilityUuid', 'startDate', 'startTime', 'endDate', 'endTime', 'groupSize'] as const;

function* makeReservation(wish: Wish) {
  const propertyId = yield* select(unitSelector.getPropertyId);
  const resident = {
    residentUuid: yield* select(authSelector.getUserId),
    residentName: yield* select(profileSelector.getUserUserName),
    residentUnitName: yield* select(unitSelector.getUnitName),
  };
  /** The resident's reservations that are just what he wishes. What the office still has to confirm isn't among them. */
  async function findAlike() {
    if (!('startDate' in wish)) return [];
    const { residentUuid } = resident;
    const query = { propertyId, residentUuid, minTime: '0000', maxDate: wish.startDate };
    const reservations = await api.getReservations(query);
    return reservations
      .filter((one) => traits.every((trait) => one[trait] === wish[trait]))
      .map(({ reservationUuid }) => ({ key: reservationUuid }));
  }
  yield* sendOnce(wish, findAlike, async () => {
    await api.createReservation(propertyId, { ...wish, ...resident });
    return {};
  });
}

function* send({ formId, wish, waiverUuid }: Sent) {
  try {
    yield* call(makeReservation, wish);
  } catch (error) {
    log('not reserved', error);
    yield* follow(formId, { isUnderWay: false, failure: appMessages.failedToCreateReservation(error) });
    const wasTaken = error instanceof ApiError && error.statusCode === 409;
    if (wasTaken) yield* put(amenityAction.reservationsChanged());
    return;
  }
  yield* follow(formId, { isUnderWay: false });
  if (waiverUuid) yield* put(amenityAction.signWaiver(wish.facilityUuid, waiverUuid));
  yield* put(amenityAction.reservationsChanged());
}

function* waitForOutcome(sender: string) {
  while (true) {
    const progress = yield* select(amenitySelector.getProgress(sender));
    if (progress && !progress.isUnderWay) return progress;
    yield* take('FOLLOW_RESERVATION');
  }
}

/** The forms that sent what is under way, by their wishes. */
const senders = new Map<string, string>();

/**
 * Goes on when its form is left: the waiver that was agreed to is recorded all the same. Who comes back meanwhile and
 * wishes the same is told how the first form's reservation went, instead of making another one.
 */
export function* reserve(sent: Sent) {
  const { formId } = sent;
  const earlier = yield* select(amenitySelector.getProgress(formId));
  if (earlier && !earlier.failure) return; // a second press
  yield* follow(formId, { isUnderWay: true });

  const wish = JSON.stringify(sent.wish);
  const sender = senders.get(wish);
  if (sender) return void (yield* follow(formId, yield* call(waitForOutcome, sender)));
  senders.set(wish, formId);
  try {
    yield* call(send, sent);
  } finally {
    senders.delete(wish);
  }
}
