import { Linking } from 'react-native';

/** Links under the app's own scheme: the one that started the app, and those that come while it runs. */
export const openingLink = {
  get: (): Promise<string | null> => Linking.getInitialURL(),
  subscribe(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
