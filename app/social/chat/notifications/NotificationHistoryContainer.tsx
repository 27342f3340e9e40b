import { NotificationList } from './NotificationList';

/** Also those that were dismissed. */
export default function NotificationHistoryContainer() {
  return <NotificationList />;
}
