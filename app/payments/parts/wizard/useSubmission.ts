import { useState } from 'react';
import { os } from '@core/platform/os';
import { useBack } from '@core/views/overlays/useBack';
import { useServerAction } from '@/store/hooks/server';

type Options<Result> = {
  /** Returns the function that opens the next screen, or `undefined` to stay on the review. */
  leadOn: (result: Result) => (() => void) | undefined;
  /** Fetches the fees again if the review stays open: outdated fees may be why it failed. */
  refreshTerms: () => void;
};

/**
 * Sends what a review shows: `const [send, isBusy] = useSubmission(makePayment, { … })`. While `isBusy`, it is being
 * sent or the next screen is opening, and nothing may be pressed.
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
  useBack(os === 'android' && isSending, undefined); // leaving would hide the outcome
  return [send, isSending || isOver] as const;
}
