import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { DismissNotificationContainer } from './notifications/DismissNotificationContainer';
import { Notifications } from './notifications/Notifications';
import type { NotificationsParams } from './routes';

const NotificationContainer = lazyScreen(() => import('./notifications/NotificationContainer'));
const NotificationHistoryContainer = lazyScreen(() => import('./notifications/NotificationHistoryContainer'));

const Stack = createNativeStackNavigator<NotificationsParams>();

/** Of residents who only pay here. */
export default function NotificationsNavigator() {
  return (
    <>
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen
          name="Notifications"
          component={Notifications}
          options={getTabScreenNavigationOptions}
        />
        <Stack.Screen
          name="Notification"
          component={NotificationContainer}
          options={titledHeader('Message')}
        />
        <Stack.Screen
          name="NotificationHistory"
          component={NotificationHistoryContainer}
          options={titledHeader('History')}
        />
      </Stack.Navigator>
      <DismissNotificationContainer />
    </>
  );
}
