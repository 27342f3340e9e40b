import { localOrigin } from '../config';
import type { push as phone, PushPayload } from './push';

type LocalPush = PushPayload & { tapped?: boolean };

export const push: typeof phone = {
  registerBackgroundTask: () => {},
  requestPermission: async () => true,
  getToken: async () => 'browser',

  /** The local services pass on what they are given at `POST /__dev/push`, as server-sent events. */
  onTapped(listener) {
    if (!localOrigin) return () => {};
    const source = new EventSource(`${localOrigin}/__dev/pushes`);
    source.onmessage = ({ data }) => {
      const { tapped, notification }: LocalPush = JSON.parse(data);
      if (tapped) listener({ notification });
    };
    return () => source.close();
  },
};
