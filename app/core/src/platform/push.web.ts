import { localOrigin } from '../config';
import { servicePaths } from '../localServices';
import type { push as phone, PushPayload } from './push';

export const push: typeof phone = {
  registerBackgroundTask: () => {},
  requestPermission: async () => true,
  getToken: async () => 'browser',
  giveUpToken: async () => {},
  forgetNotifications: async () => {},

  /** The local services send the notifications that `POST /__dev/push` gives them. */
  onTapped(listener) {
    if (!localOrigin) return () => {};
    const taps = new EventSource(`${localOrigin}${servicePaths.push}/taps`);
    taps.onmessage = ({ data }) => {
      const notification: Partial<PushPayload['notification']> = JSON.parse(data);
      listener({ notification: { data: {}, ...notification } });
    };
    return () => taps.close();
  },
};
