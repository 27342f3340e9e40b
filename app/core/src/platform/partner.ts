import { createLoggerWithTag } from '../services/logger';

const log = createLoggerWithTag('Partner');

/**
 * Gives the way to call a partner's library. It is loaded at the first call, and never without its key; calls reach
 * it in order, and a failure of its own never reaches the screen or worker that called.
 */
export function partner<Library>(key: string, load: () => Promise<Library>) {
  let library: Promise<Library> | undefined;
  return async (call: (library: Library) => unknown): Promise<void> => {
    if (!key) return;
    try {
      library ??= load();
      await call(await library);
    } catch (error) {
      log('a call failed', error);
    }
  };
}
