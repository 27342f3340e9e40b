import { useEffect, useRef, useState } from 'react';
import type { PaymentField } from '@core/api/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import type { Snapshot } from '@/store/unanswered/actions';
import { getNotes } from '@/store/unanswered/reducer';
import { appMessages } from '@/vocabulary/appMessages';

type Start = {
  charges: readonly PaymentField[];
  /** What had been paid or scheduled by then. */
  opened?: Snapshot;
};

const owed = ({ charges }: Start) => charges.map(({ key, money }) => `${key} ${money?.amount}`).join();
const paid = ({ opened }: Start) => opened?.ids.join();

/**
 * What a wizard starts with. It is read again when its page was open for long, but counts only when something else is owed
 * or was paid since: then the wizard begins anew, and otherwise what was entered stays. While the resident's own payment is
 * under way nothing counts. `name` is that of its note.
 */
export function useStart<S extends Start>(name: 'payment' | 'autopay', latest: S | undefined): S | undefined {
  const dispatch = useAppDispatch();
  const isSent = useAppSelector((state) => name in getNotes(state));
  const [start, setStart] = useState(latest);
  const isNew =
    latest &&
    (!start ||
      (!isSent &&
        latest.opened &&
        (owed(latest) !== owed(start) || (start.opened && paid(latest) !== paid(start)))));
  if (isNew && latest !== start) setStart(latest);

  const before = useRef(start);
  useEffect(() => {
    if (before.current && before.current !== start)
      dispatch(messageAction.showMessage(appMessages.wizardBeganAnew, { type: 'warning' }));
    before.current = start;
  }, [start, dispatch]);
  return start;
}
