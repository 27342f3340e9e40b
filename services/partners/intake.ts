import { anyone } from '../http/routes';

/** For services that only take things in: what they were sent stands in the log. */
export const intakeRoutes = [anyone.any('/*', () => ({}))];
