import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { tracker } from '@core/services/tracker';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ChatParams } from '../routes';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';
import { Notification } from './Notification';
import { useNotifications } from './useNotifications';
import { readNotificationData } from '../state/notificationData';

/** Shows a notification and marks it as read. */
export default function NotificationContainer({
  route,
}: NativeStackScreenProps<Pick<ChatParams, 'Notification'>, 'Notification'>) {
  const { messageId, shouldRenderDismiss = true } = route.params;
  const dispatch = useAppDispatch();
  const notifications = useNotifications();
  const notification = useAppSelector((state) => chatSelector.getMessage(state, messageId));

  const { message, createdAt, data } = notification;
  const isHere = message !== undefined;

  useEffect(() => {
    if (isHere) dispatch(chatAction.updateNotificationRead(messageId));
  }, [dispatch, messageId, isHere]);

  if (message === undefined || createdAt === undefined)
    return (
      <WhenLoaded answer={notifications} failure="Something went wrong.">
        {() => <EmptyBackgroundWithMessage message="This notification is no longer available" />}
      </WhenLoaded>
    );
  const { sender, attachments } = readNotificationData(data);

  function dismiss() {
    dispatch(chatAction.tryToDismissNotification(messageId, true));
    tracker.logEvent('CHAT_DISMISS_NOTIFICATIONS_DETAILS_CLICKED');
  }
  return (
    <Notification
      sender={sender}
      message={message}
      createdAt={createdAt}
      attachments={attachments}
      onDismiss={shouldRenderDismiss ? dismiss : undefined}
    />
  );
}
