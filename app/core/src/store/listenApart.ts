import type { Store } from 'redux';
import { sentry } from '../services/sentry';

/** A listener that throws neither stops the other listeners nor the code that dispatched the action. */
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
