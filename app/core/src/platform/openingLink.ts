import { Linking } from 'react-native';

/** The link under the app's own scheme that started the app. */
export const openingLink = {
  get: (): Promise<string | null> => Linking.getInitialURL(),
};
