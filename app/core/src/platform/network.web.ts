/** Uses the browser's own events: many browsers report a lost network in no other way. */
export function watchConnection(listener: (isConnected: boolean) => void): () => void {
  const tell = () => listener(navigator.onLine);
  const changes = ['online', 'offline'] as const;
  changes.forEach((change) => window.addEventListener(change, tell));
  tell();
  return () => changes.forEach((change) => window.removeEventListener(change, tell));
}
