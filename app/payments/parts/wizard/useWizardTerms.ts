import { type Dispatch, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import { useServerAction } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';

type Options<Wizard, Terms, Move> = {
  wizard: Wizard;
  /** Returns what the pages after the amounts need, or `undefined` until all of it is known for the current amounts. */
  getTerms: (wizard: Wizard) => Terms | undefined;
  /** Whether one of those pages is shown. */
  isNeeded: boolean;
  /** Fetches what is missing, and returns the move that stores it. */
  find: () => Promise<NoInfer<Move> | undefined>;
  move: Dispatch<Move>;
};

/**
 * The fees and methods of a payment. On the pages that need them, whatever is missing is fetched automatically. On the
 * pages before, `ask` fetches it and then makes the given move.
 */
export function useWizardTerms<Wizard, Terms, Move>({
  wizard,
  getTerms,
  isNeeded,
  find,
  move,
}: Options<Wizard, Terms, Move>) {
  const terms = useMemo(() => getTerms(wizard), [wizard, getTerms]); // a new object would never equal `lastTerms`
  const [lastTerms, setLastTerms] = useState(terms);
  if (terms && terms !== lastTerms) setLastTerms(terms);

  const [ask, isAsking] = useServerAction(async (next?: Move) => ({ found: await find(), next }), {
    explain: appMessages.failedToUpdateFees,
    onDone({ found, next }) {
      if (found) move(found);
      if (next) move(next);
    },
  });

  /** Fetches new fees. The last ones stay until they arrive, and also when that fails. */
  const [refresh] = useServerAction(find, { onDone: (found) => found && move(found) });

  const isMissing = isNeeded && !terms;
  const askNow = useEffectEvent(() => ask());
  // In a layout effect, because the first paint would otherwise show a failure.
  useLayoutEffect(() => {
    if (isMissing) askNow();
  }, [isMissing]);

  return { terms, lastTerms, isMissing, isAsking, ask, refresh };
}
