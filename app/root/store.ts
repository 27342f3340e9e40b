import { configureStore } from './configureStore';

/** The app's one state store, and the handle that tells when the stored state is back. */
export const { store, persistor } = configureStore();
