import { isAction, type Middleware } from 'redux';
import { sentry } from '../services/sentry';

/** Error reports tell which actions came before the failure. Their contents stay here. */
export const sentryMiddleware: Middleware = () => (next) => (action) => {
  if (isAction(action)) sentry.addBreadcrumb({ category: 'action', message: action.type });
  return next(action);
};
