import { Linking } from 'react-native';

/** The link under the app's own scheme that opened the app, and every later one until the returned routine is called. */
export function watchAppLinks(listener: (link: string) => void): () => void {
  void Linking.getInitialURL().then((link) => link && listener(link));
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
