import { config } from '../config';
import { createLoggerWithTag } from '../services/logger';
import { partner } from './partner';

/** What the attribution service knows about a link that opened the app. */
export type LinkParams = Readonly<Record<string, unknown>>;

const log = createLoggerWithTag('Attribution');
const branch = partner(config.BRANCH_KEY, async () => (await import('react-native-branch')).default);

/** Calls `listener` for each link, also the one that opened the app. Returns the function that stops this. */
export function watchLinks(listener: (params: LinkParams) => void): () => void {
  let isWatching = true;
  let unsubscribe: (() => void) | undefined;
  void branch((library) => {
    if (!isWatching) return;
    unsubscribe = library.subscribe(({ error, params }) => {
      if (error) log('no link parameters', error);
      else if (params) listener(params);
    });
  });
  return () => {
    isWatching = false;
    unsubscribe?.();
  };
}
