import { useEffect, useEffectEvent } from 'react';
import { os } from '@core/platform/os';
import { push, type PushPayload } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { storage } from '@core/services/storage';

const log = createLoggerWithTag('PushNotifications');

async function register(): Promise<void> {
  const isAllowed = await push.requestPermission();
  log(isAllowed ? 'user has authorized push' : 'user has rejected push permissions');
  if (os !== 'ios') return;
  const token = await push.getToken();
  if (token) storage.setIOSPushToken(token);
}

/** Draws nothing: asks for the permission to notify and passes on the notifications that the resident taps. */
export function NotificationContainer({
  onNotificationClicked,
}: {
  onNotificationClicked: (message: PushPayload) => void;
}) {
  const onTapped = useEffectEvent(onNotificationClicked);

  useEffect(() => {
    register().catch((error: unknown) => log('failed to register for push', error));
  }, []);

  useEffect(() => push.onTapped((message) => onTapped(message)), []);

  return null;
}
