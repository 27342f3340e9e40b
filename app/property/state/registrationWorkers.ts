import type { Id } from '@core/api/types';
import { object } from '@core/utils/object';
import { sameId } from '@core/utils/sameId';
import { appMessages } from '@/vocabulary/appMessages';
import { edit, unlessGone } from '@/store/edits/edit';
import { call, put } from '@/store/effects';
import type { ServerItem } from '@/store/unanswered/arrived';
import { sendOrExplain } from '@/store/unanswered/sendOnce';
import type { Files, Kind, Owner, Registration } from '../registrations/kinds';
import { getChanges, type Values } from '../registrations/kinds/fields';
import { registrationAction } from './actions';

type Sent = {
  values: Values;
  /** The rejected registration, when it is submitted again. */
  known?: readonly ServerItem[];
  send: () => Promise<Id | undefined>;
};

/** Returns the new id, if the service provides one, or `undefined` after a failure. */
export function* register(kind: Kind, owner: Owner, { values, known, send }: Sent) {
  const { type, identify, list } = kind;
  const identity = identify(values);
  const sent = yield* sendOrExplain(`${type} ${identity}`, {
    known,
    *read() {
      const registrations = yield* call(list, owner);
      return registrations
        .filter((one) => identify(one.values) === identity)
        .map(({ id }) => ({ id: String(id) }));
    },
    send: () => call(send),
    explain: (error) => appMessages.failedToCreateRegistration(type, error),
  });
  if (!sent) return undefined;
  const id = sent.state === 'done' ? sent.result : sent.found[0]?.id;
  yield* put(registrationAction.registrationSaved(`${type}/${id}`));
  return { id };
}

/** Returns the updated registration, or `undefined` after a failure. */
export function* updateRegistration(
  kind: Kind,
  owner: Owner,
  before: Registration,
  values: Values,
  files: Files,
) {
  const { type, fields, get } = kind;
  let current = before;
  const isSaved = yield* edit(undefined, {
    thing: `${type} ${before.id}`,
    *ask() {
      current = yield* call(before.update, owner, values, files);
    },
    *verify() {
      current = yield* call(get, owner, before.id);
      return (
        object.isEmpty(getChanges(fields, current.values, values)) &&
        (!files.photo || current.image !== before.image) &&
        (!files.vaccinationRecord || current.document !== before.document)
      );
    },
    explain: (error) => appMessages.failedToUpdateRegistration(type, error),
  });
  if (!isSaved) return undefined;
  yield* put(registrationAction.registrationSaved(`${type}/${before.id}`));
  return current;
}

export function* deleteRegistration({ type, list, remove }: Kind, owner: Owner, id: Id) {
  yield* edit(registrationAction.removeRegistration(`${type}/${id}`), {
    thing: `${type} ${id}`,
    ask: unlessGone(() => call(remove, owner, id)),
    *verify() {
      const registrations = yield* call(list, owner);
      return !registrations.some((one) => sameId(one.id, id));
    },
    explain: (error) => appMessages.failedToDeleteRegistration(type, error),
  });
}
