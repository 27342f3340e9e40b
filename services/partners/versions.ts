import { Refusal } from '../http/reply';
import { anyone } from '../http/routes';

/** Whether a newer version of the app is offered or demanded. */
export const versionRoutes = [
  anyone.get('/api/v1/versions/check', ({ headers, world: { state } }) => {
    if (!headers['x-api-key']) throw new Refusal(401, 'The key is missing.', 'unauthorized');
    return state.app_version;
  }),
];
