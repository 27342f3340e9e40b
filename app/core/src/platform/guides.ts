import type { NavigationContainer } from '@react-navigation/native';
import { config } from '../config';
import { partner } from './partner';

export type GuidesVisitor = {
  id: string;
  accountId: string;
  firstName?: string;
  lastName?: string;
  email?: string;
};

// The library is set up while it loads, so that it is ready before the first call.
const pendo = partner(config.PENDO_KEY, async () => {
  const { PendoSDK, NavigationLibraryType } = await import('rn-pendo-sdk');
  PendoSDK.setDebugMode(__DEV__);
  PendoSDK.setup(config.PENDO_KEY, { library: NavigationLibraryType.ReactNavigation });
  return PendoSDK;
});

/** Guides and hints that property managers show over the app's screens. */
export const guides = {
  setup: () => pendo(() => {}),
  startSession: ({ id, accountId, ...data }: GuidesVisitor) =>
    pendo((library) => library.startSession(id, accountId, data, { accountId })),
  endSession: () => pendo((library) => library.endSession()),

  /** Lets the guides follow the screens of a navigation container. Call it once, outside of any component. */
  follow(Container: typeof NavigationContainer): typeof NavigationContainer {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- needed at once, but not without its key
    return config.PENDO_KEY ? require('rn-pendo-sdk').WithPendoReactNavigation(Container) : Container;
  },
};
