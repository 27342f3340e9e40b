import { anyone } from '../http/routes';

/** The same values for every user; who asked stands in the log. */
export const flagRoutes = [anyone.post('/', ({ world: { state } }) => state.feature_flags)];
