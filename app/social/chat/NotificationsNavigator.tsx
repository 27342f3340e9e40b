import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { Notifications } from './notifications/Notifications';
import { NotificationStack, Stack } from './notifications/NotificationStack';

/** Of residents who only pay here. */
export default function NotificationsNavigator() {
  return (
    <NotificationStack>
      <Stack.Screen name="Notifications" component={Notifications} options={getTabScreenNavigationOptions} />
    </NotificationStack>
  );
}
