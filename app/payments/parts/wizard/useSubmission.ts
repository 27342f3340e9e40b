import { useState } from 'react';
import { os } from '@core/platform/os';
import { useBack } from '@core/views/overlays/useBack';
import { useServerAction } from '@/store/hooks/server';

type Options<Result> = {
  /** Gives what opens the next screen. Without it the review stays. */
  leadOn: (result: Result) => (() => void) | undefined;
  /** Fetches the fees again, which may be why it failed. */
  refreshTerms: () => void;
};

/**
 * Sends what a review shows: `const [send, isBusy] = useSubmission(makePayment, { … })`. While it is busy nothing may be
 * pressed: it is being sent, or the next screen is opening.
 */
export function useSubmission<Args extends unknown[], Result>(
  ask: (...args: Args) => Promise<Result | undefined>,
  { leadOn, refreshTerms }: Options<Result>,
) {
  const [isOver, setOver] = useState(false);
  const [send, isSending] = useServerAction(ask, {
    onDone(result) {
      if (!result) return; // the resident has signed out
      const open = leadOn(result);
      if (!open) return refreshTerms();
      setOver(true);
      open();
    },
  });
  useBack(os === 'android' && isSending, undefined); // the outcome would be missed
  return [send, isSending || isOver] as const;
}
