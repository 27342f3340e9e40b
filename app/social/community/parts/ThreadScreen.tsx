import { useLayoutEffect, type ReactNode } from 'react';
import type { Id } from '@core/api/types';
import { sameId } from '@core/utils/sameId';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';

type Props<Thread> = {
  threadId: Id;
  /** The thread that was opened last: it may still be another one. */
  held: Partial<Thread>;
  hasFailed: boolean;
  fetch: () => void;
  children: (thread: Partial<Thread>) => ReactNode;
};

/** Asks for the thread each time it is opened, and shows what is known of it meanwhile. */
export function ThreadScreen<Thread extends { thread_id: Id }>(props: Props<Thread>) {
  const { threadId, held, hasFailed, fetch, children } = props;
  // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each thread
  useLayoutEffect(fetch, [threadId]);
  if (sameId(held.thread_id, threadId)) return children(held);
  return hasFailed ? <TryAgain message="Something went wrong" onRetry={fetch} /> : <JumpingDots />;
}
