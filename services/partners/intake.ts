import { anyone } from '../http/routes';

/** For services that only receive data. Tests can read it in the log. */
export const intakeRoutes = [anyone.any('/*', () => ({}))];
