import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { tracker } from '@core/services/tracker';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EmptyList } from '../parts/EmptyList';
import type { ChatParams } from '../routes';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';
import { Notification } from './Notification';
import { readNotificationData } from '../state/notificationData';

/** One notification, which is read from now on. */
export default function NotificationContainer({
  route,
}: NativeStackScreenProps<Pick<ChatParams, 'Notification'>, 'Notification'>) {
  const { messageId, shouldRenderDismiss = true } = route.params;
  const dispatch = useAppDispatch();
  const notification = useAppSelector((state) => chatSelector.getMessage(state, messageId));

  const { message, createdAt, data } = notification;
  const isHere = message !== undefined;

  useEffect(() => {
    if (isHere) dispatch(chatAction.updateNotificationRead(messageId));
  }, [dispatch, messageId, isHere]);

  if (message === undefined || createdAt === undefined)
    return <EmptyList message="This notification is no longer here" />;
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
