import { isAction, type Middleware } from 'redux';
import { sentry } from '../services/sentry';

/** Adds the types of the latest actions to error reports, without their contents. */
export const sentryMiddleware: Middleware = () => {
  let last = '';
  return (next) => (action) => {
    // A series of equal actions, such as one for each typed letter, would push out the others.
    if (isAction(action) && action.type !== last) {
      last = action.type;
      sentry.addBreadcrumb({ category: 'action', message: last });
    }
    return next(action);
  };
};
