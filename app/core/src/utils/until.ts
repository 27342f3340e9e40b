const LIMIT_MS = 60_000;

/** For tests: waits until the condition holds. The error names the condition and the line that waited for it. */
export async function until(isSo: () => boolean): Promise<void> {
  const tooLate = new Error(`Still not so after ${LIMIT_MS / 1000} s: ${isSo}`);
  const end = Date.now() + LIMIT_MS;
  while (!isSo()) {
    if (Date.now() > end) throw tooLate;
    await new Promise((next) => setTimeout(next, 5));
  }
}
