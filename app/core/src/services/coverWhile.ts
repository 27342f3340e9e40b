import { createLiveValue, useLiveValue } from '../hooks/liveValue';

export type Cover = {
  text?: string;
  /** Ends the wait. Absent if the resident can't end it. */
  leave?: () => void;
};

const shown = createLiveValue<Cover | undefined>(undefined);

/** Covers the app until the work is done, so that the resident presses nothing that needs its result. */
export async function coverWhile<Result>(work: Promise<Result>, cover: Cover = {}): Promise<Result> {
  shown.set(cover);
  try {
    return await work;
  } finally {
    if (shown.get() === cover) shown.set(undefined);
  }
}

/** Like `coverWhile`, but with a "Cancel" button, for work that may take long. After "Cancel" there is no result. */
export function coverUntilLeft<Result>(work: Promise<Result>, text: string): Promise<Result | undefined> {
  let leave = () => {};
  const left = new Promise<undefined>((resolve) => (leave = () => resolve(undefined)));
  return coverWhile(Promise.race([work, left]), { text, leave });
}

export const useCover = () => useLiveValue(shown);
