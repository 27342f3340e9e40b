import { localOrigin } from '../config';
import { servicePaths, type ServiceName } from '../localServices';

const PAUSE_MS = 1000;

/**
 * In the browser the local services receive what partners would: a list of records in their order, sent together after
 * a pause, so that neither the first screen nor a press has to wait.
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
    // Only the last records are sent while the page closes, because browsers limit the size then.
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
