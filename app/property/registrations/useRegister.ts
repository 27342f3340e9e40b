import { useState } from 'react';
import type { Id } from '@core/api/types';
import { log } from '@core/services/logger';
import { id } from '@core/utils/id';
import { put } from '@/store/effects';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { registrationAction } from '../state/actions';
import { sendOnce } from '../state/sendOnce';
import type { Kind, Owner } from './kinds';
import { textOf, type Values } from './kinds/fields';

type Sent = {
  /** Of a form, or of one that was refused and is sent again. */
  values: Values;
  files?: object;
  send: () => Promise<Id | undefined>;
};

function* register(formId: string, kind: Kind, owner: Owner, { values, files, send }: Sent) {
  const [first] = kind.fields; // what the resident tells them apart by: a name, or a license plate
  const nameOf = (one: Values) => first && textOf(one, first.name);
  const findAlike = async () =>
    (await kind.list(owner))
      .filter((one) => nameOf(one.values) === nameOf(values))
      .map((one) => ({ id: one.id, key: String(one.id) }));
  try {
    const made = yield* sendOnce({ formId, values, files }, findAlike, async () => ({ id: await send() }));
    yield* put(registrationAction.registrationAdded());
    return made;
  } catch (error) {
    log('not registered', error);
    const failure = appMessages.failedToCreateRegistration(kind.type, error);
    yield* put(messageAction.showMessage(failure, { isAnswer: true }));
    return undefined;
  }
}

/** Goes on when its screen is left, and tells the resident of a failure there too. */
export function useRegister(kind: Kind, owner: Owner, onDone: (registrationId?: Id) => void) {
  const { run } = useAppStore();
  const [formId] = useState(id.generateId);
  return useServerAction((sent: Sent) => run(register, formId, kind, owner, sent), {
    onDone: (made) => made && onDone(made.id),
  });
}
