import type { ReactNode } from 'react';
import type { useServerData } from '@/store/hooks/server';
import { JumpingDots } from './JumpingDots';
import { TryAgain } from './TryAgain';

type Props<Data> = {
  answer: Pick<ReturnType<typeof useServerData<Data>>, 'data' | 'isFetching' | 'isRefetching' | 'refetch'>;
  /** Said in place of what didn't come. */
  failure: string;
  children: (data: Data) => ReactNode;
};

/** Dots until the data is there, or the way to ask for it once more. What is there stays while it is read again. */
export function WhenLoaded<Data>({ answer, failure, children }: Props<Data>) {
  const { data, isFetching, isRefetching, refetch } = answer;
  if (data !== undefined) return children(data);
  return isFetching || isRefetching ? <JumpingDots /> : <TryAgain message={failure} onRetry={refetch} />;
}
