import type { Store } from 'redux';
import { sentry } from '../services/sentry';

/** Who listens to the store fails alone: the other listeners hear of the change, and whoever made it goes on. */
export const listenApart = <S extends Pick<Store, 'subscribe'>>(store: S): S => ({
  ...store,
  subscribe: (listener) =>
    store.subscribe(() => {
      try {
        listener();
      } catch (error) {
        sentry.captureException(error);
      }
    }),
});
