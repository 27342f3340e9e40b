import { useEffect, useState } from 'react';
import type { PaymentField } from '@core/api/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { getNotes } from '@/store/unanswered/reducer';
import { appMessages } from '@/vocabulary/appMessages';

type Start = { charges: readonly PaymentField[] };

const owed = ({ charges }: Start) => charges.map(({ key, money }) => `${key} ${money?.amount}`).join();

/**
 * Returns what a wizard starts with, and a key for its pages. If newer data show that the charges have changed, the
 * wizard restarts with them. It doesn't while the resident's own payment is under way, since that changes them too.
 * `name` is the name of the payment's note.
 */
export function useStart<S extends Start>(name: 'payment' | 'autopay', latest: S | undefined) {
  const dispatch = useAppDispatch();
  const isSent = useAppSelector((state) => name in getNotes(state));
  const [{ start, key }, begin] = useState<{ start?: S; key: number }>({ key: 0 });
  if (latest && (!start || (!isSent && owed(start) !== owed(latest)))) begin({ start: latest, key: key + 1 });

  useEffect(() => {
    if (key > 1) dispatch(messageAction.showMessage(appMessages.wizardRestarted, { type: 'warning' }));
  }, [key, dispatch]);
  return { start, key };
}
