import { type Dispatch, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useServerAction } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';

type Options<Wizard, Terms, Move> = {
  wizard: Wizard;
  /** What the pages after the amounts are drawn with: nothing, until all of it is known for what is paid now. */
  getTerms: (wizard: Wizard) => Terms | undefined;
  /** One of those pages is shown. */
  isNeeded: boolean;
  /** Asks for what is missing, and gives the move that enters it. */
  find: () => Promise<NoInfer<Move> | undefined>;
  move: Dispatch<Move>;
};

/**
 * What a payment costs, and by which methods it can be made. Whatever is missing after the amounts is asked for at once:
 * nobody goes on without it. Before that `ask` goes on with the move that it is given, once there is an answer.
 */
export function useWizardTerms<Wizard, Terms, Move>({
  wizard,
  getTerms,
  isNeeded,
  find,
  move,
}: Options<Wizard, Terms, Move>) {
  const terms = useMemo(() => getTerms(wizard), [wizard, getTerms]);
  const [lastTerms, setLastTerms] = useState(terms);
  if (terms && terms !== lastTerms) setLastTerms(terms);

  const [ask, isAsking] = useServerAction(async (next?: Move) => ({ found: await find(), next }), {
    explain: appMessages.failedToUpdateFees,
    isReading: true,
    onDone({ found, next }) {
      if (found) move(found);
      if (next) move(next);
    },
  });

  /** Meanwhile, and when nothing comes of it, the last terms hold. */
  const [refresh] = useServerAction(find, { onDone: (found) => found && move(found), isReading: true });

  const isMissing = isNeeded && !terms;
  const askNow = useEffectEvent(() => ask());
  useEffect(() => {
    if (isMissing) askNow();
  }, [isMissing]);

  return { terms, lastTerms, isMissing, isAsking, ask, refresh };
}
