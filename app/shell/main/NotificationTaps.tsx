import type { PushPayload } from '@core/platform/push';
import { json } from '@core/utils/json';
import { navigation } from '@core/services/navigation';
import { NotificationContainer } from '@/components/watchers/NotificationContainer';
import { chatAction } from '@/social/chat/state/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appMessages } from '@/vocabulary/appMessages';

/** Leads from a tapped notification to the link that it carries, or to where its message stands. */
export function NotificationTaps() {
  const dispatch = useAppDispatch();
  const messagesTab = useAppSelector(setupSelector.isPaymentOnly) ? 'Notifications' : 'Chat';

  function onNotificationClicked({ notification }: PushPayload) {
    const message = notification.data.sendbird;
    if (!message?.channel?.name || !message.channel.channel_url) return;
    const link = json.getValue(message.data ?? '', 'deeplink', '');
    if (message.channel.custom_type !== 'NOTIFICATION' || !link) return navigation.navigate(messagesTab);
    if (message.message_id) dispatch(chatAction.addNotification(message.message_id));
    navigation.navigateWithLink(link, appMessages.failedToLaunchSendbirdDeepLink);
  }
  return <NotificationContainer onNotificationClicked={onNotificationClicked} />;
}
