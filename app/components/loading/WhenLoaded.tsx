import type { ReactNode } from 'react';
import type { ServerData } from '@/store/hooks/server';
import { JumpingDots } from './JumpingDots';
import { TryAgain } from './TryAgain';

type Props<Data> = {
  answer: ServerData<Data>;
  /** Shown when the data couldn't be read. */
  failure: string;
  /** Shown when the data take long. */
  waiting?: string;
  children: (data: Data) => ReactNode;
};

/** Dots while there is nothing to show yet, "Try again" after a failure. What is there stays while it is read again. */
export function WhenLoaded<Data>({ answer, failure, waiting, children }: Props<Data>) {
  const { data, hasFailed, refetch } = answer;
  if (data !== undefined) return children(data);
  return hasFailed ? <TryAgain message={failure} onRetry={refetch} /> : <JumpingDots text={waiting} />;
}
