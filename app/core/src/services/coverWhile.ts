import { createLiveValue, useLiveValue } from '../hooks/liveValue';

const isCovered = createLiveValue(false);

/** Lets nobody press anything until the work is done: what they press next needs its result. */
export async function coverWhile<Result>(work: Promise<Result>): Promise<Result> {
  isCovered.set(true);
  try {
    return await work;
  } finally {
    isCovered.set(false);
  }
}

export const useIsCovered = () => useLiveValue(isCovered);
