import { createLiveValue, useLiveValue } from '../hooks/liveValue';

export type Cover = {
  text?: string;
  /** Given when the resident may end the wait. */
  leave?: () => void;
};

const shown = createLiveValue<Cover | undefined>(undefined);

/** Lets nobody press anything until the work is done: what they press next needs its result. */
export async function coverWhile<Result>(work: Promise<Result>, cover: Cover = {}): Promise<Result> {
  shown.set(cover);
  try {
    return await work;
  } finally {
    if (shown.get() === cover) shown.set(undefined);
  }
}

/** The same with a "Cancel" button, for what may take long on a slow connection. After "Cancel" there is no result. */
export function coverUntilLeft<Result>(work: Promise<Result>, text: string): Promise<Result | undefined> {
  let leave = () => {};
  const left = new Promise<undefined>((resolve) => (leave = () => resolve(undefined)));
  return coverWhile(Promise.race([work, left]), { text, leave });
}

export const useCover = () => useLiveValue(shown);
