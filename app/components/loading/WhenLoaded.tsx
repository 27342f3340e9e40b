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

/**
 * Shows dots until the data are there, and "Try again" after a failure. Existing data stay while they are read again.
 */
export function WhenLoaded<Data>({ answer, failure, waiting, children }: Props<Data>) {
  const { data, hasFailed, refetch } = answer;
  if (data !== undefined) return children(data);
  return hasFailed ? <TryAgain message={failure} onRetry={refetch} /> : <JumpingDots text={waiting} />;
}
