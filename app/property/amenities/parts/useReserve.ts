import { type Work } from '@/store/effects';
import { useAppDispatch, useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { explainUnsent, type Sent } from '@/store/unanswered/sendOnce';

type Options = { explain: (error: unknown) => string; onDone: () => void };

/** Sends a reservation, or a request for one. The result is shown only while the form is open. */
export function useReserve<Args extends unknown[]>(
  send: Work<Args, Sent<unknown>>,
  { explain, onDone }: Options,
) {
  const dispatch = useAppDispatch();
  const { run } = useAppStore();
  return useServerAction((...args: Args) => run(send, ...args), {
    onDone(sent) {
      if (sent?.state === 'busy' || sent?.state === 'failed')
        dispatch(messageAction.showMessage(explainUnsent(sent, explain), { isAnswer: true }));
      else if (sent) onDone();
    },
  });
}
