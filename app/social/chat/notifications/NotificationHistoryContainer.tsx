import { NotificationList } from './NotificationList';
import { useNotifications } from './useNotifications';

/** Also those that were dismissed. */
export default function NotificationHistoryContainer() {
  return <NotificationList {...useNotifications()} />;
}
