import { localOrigin } from '../config';
import { servicePaths, type ServiceName } from '../localServices';

const PAUSE_MS = 1000;

/**
 * In the browser what a partner would be told goes to the local services, as a list of records in the order they came,
 * together after a pause: neither the first screen nor a press waits for it.
 */
export function createLocalOutbox(service: ServiceName): (record: object) => void {
  let records: object[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function send(isLeaving: boolean): void {
    clearTimeout(timer);
    timer = undefined;
    if (records.length === 0) return;
    const body = JSON.stringify(records);
    records = [];
    const headers = { 'content-type': 'application/json' };
    // What a page sends as it closes is limited in size, so that only the last records go that way.
    fetch(localOrigin + servicePaths[service], { method: 'POST', headers, body, keepalive: isLeaving }).catch(
      () => {},
    );
  }

  if (localOrigin) globalThis.addEventListener?.('pagehide', () => send(true));

  return (record) => {
    if (!localOrigin) return;
    records.push(record);
    timer ??= setTimeout(() => send(false), PAUSE_MS);
  };
}
