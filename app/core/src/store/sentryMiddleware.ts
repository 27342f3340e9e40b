import { isAction, type Middleware } from 'redux';
import { sentry } from '../services/sentry';

/** Adds the types of recent actions to error reports, never their contents. */
export const sentryMiddleware: Middleware = () => (next) => (action) => {
  if (isAction(action)) sentry.addBreadcrumb({ category: 'action', message: action.type });
  return next(action);
};
