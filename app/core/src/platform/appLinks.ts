import { Linking } from 'react-native';

/**
 * Calls `listener` with each link that has the app's own scheme, also the one that opened the app. Returns the function
 * that stops this.
 */
export function watchAppLinks(listener: (link: string) => void): () => void {
  void Linking.getInitialURL().then((link) => link && listener(link));
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
