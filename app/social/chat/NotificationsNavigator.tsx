import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { Notifications } from './notifications/Notifications';
import { NotificationStack, Stack } from './notifications/NotificationStack';

/** For payment-only residents, who have notifications but no chat. */
export default function NotificationsNavigator() {
  return (
    <NotificationStack>
      <Stack.Screen name="Notifications" component={Notifications} options={getTabScreenNavigationOptions} />
    </NotificationStack>
  );
}
