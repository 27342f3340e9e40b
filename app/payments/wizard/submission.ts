/** After these there is nothing left to press for. */
const ends = ['paid', 'scheduled', 'found', 'busy'];

/**
 * What the last button of a wizard does. One wizard makes one payment, or one autopay: nothing comes of a press while
 * another is under way, or once it is made. `send` gives nothing when the resident has signed out meanwhile.
 */
export function createSubmission<Args extends unknown[], Result extends { outcome: string }>(
  send: (...args: Args) => Promise<Result | undefined>,
  setIsSending: (isSending: boolean) => void,
) {
  let isLocked = false;
  return async (...args: Args): Promise<Result | undefined> => {
    if (isLocked) return undefined;
    isLocked = true;
    setIsSending(true);
    const result = await send(...args);
    if (result && !ends.includes(result.outcome)) {
      isLocked = false;
      setIsSending(false);
    }
    return result;
  };
}
