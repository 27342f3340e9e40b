import { ApiError } from '@core/api';
import { log } from '@core/services/logger';
import { appMessages } from '@/vocabulary/appMessages';
import { type ActionOf, call, put, select, take } from '@/store/effects';
import { amenityAction, type Progress } from './actions';
import { makeOnce } from './makeOnce';
import { amenitySelector } from './selectors';

type Sent = ActionOf<'RESERVE_FACILITY'>;

const follow = (formId: string, progress: Progress) => put(amenityAction.followReservation(formId, progress));

function* send({ formId, wish, waiverUuid }: Sent) {
  try {
    yield* call(makeOnce, wish);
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
