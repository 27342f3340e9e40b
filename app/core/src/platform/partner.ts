import { createLoggerWithTag } from '../services/logger';

const log = createLoggerWithTag('Partner');

/**
 * Returns the function that calls a partner's library. The library is loaded at the first call, and never without its
 * key. Calls keep their order, and the library's own failures never reach the caller.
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
