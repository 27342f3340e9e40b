import { anyone } from '../http/routes';

/** Every user gets the same values. The log shows who requested them. */
export const flagRoutes = [anyone.post('/', ({ world: { state } }) => state.feature_flags)];
