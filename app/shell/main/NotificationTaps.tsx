import type { ChatPush, PushPayload } from '@core/platform/push';
import { createLoggerWithTag } from '@core/services/logger';
import { json } from '@core/utils/json';
import { navigation } from '@core/services/navigation';
import { NotificationContainer } from '@/components/watchers/NotificationContainer';
import { getActiveChatView } from '@/social/chat/state/activeChatView';
import { chatTabIndexes } from '@/social/chat/routes';
import { chatAction, channelTypes } from '@/social/chat/state/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { useOpenFromOutside } from '../useOpenFromOutside';

const log = createLoggerWithTag('NotificationContainer');

/** Opens the link of a tapped notification or, without one, its message. */
export function NotificationTaps() {
  const dispatch = useAppDispatch();
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);

  function openNotification({ message_id: messageId, data }: ChatPush) {
    const link = json.getValue(data, 'deeplink', '');
    if (link) {
      if (messageId) dispatch(chatAction.addNotification(Number(messageId)));
      navigation.navigateWithLink(link, appMessages.failedToLaunchSendbirdDeepLink);
    } else if (isPaymentOnly) navigation.navigate('Notifications');
    else navigation.navigate('ChatTabs', { CHAT_TAB_INDEX: chatTabIndexes.NOTIFICATIONS });
  }

  function onNotificationClicked({ notification }: PushPayload) {
    const message = notification.data.sendbird;
    const { name, channel_url: channelUrl, custom_type: type } = message?.channel ?? {};
    if (!message || name === undefined || channelUrl === undefined) return log('not a sendbird notification');
    if (type === channelTypes.NOTIFICATION) openNotification(message);
    else if (isPaymentOnly) navigation.navigate('Notifications');
    else if (channelUrl && channelUrl !== getActiveChatView())
      navigation.navigate('ChatView', { channelName: name, channelUrl });
  }
  const openFromOutside = useOpenFromOutside();
  return (
    <NotificationContainer
      onNotificationClicked={(tapped) => openFromOutside(() => onNotificationClicked(tapped))}
    />
  );
}
