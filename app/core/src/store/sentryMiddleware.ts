import { isAction, type Middleware } from 'redux';
import { sentry } from '../services/sentry';

/** Error reports tell which actions came before the failure. Their contents stay here. */
export const sentryMiddleware: Middleware = () => {
  let last = '';
  return (next) => (action) => {
    // Each letter that is typed would push out what tells more.
    if (isAction(action) && action.type !== last) {
      last = action.type;
      sentry.addBreadcrumb({ category: 'action', message: last });
    }
    return next(action);
  };
};
