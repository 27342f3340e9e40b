import { NotificationList } from './NotificationList';

/** All notifications, including dismissed ones. */
export default function NotificationHistoryContainer() {
  return <NotificationList />;
}
