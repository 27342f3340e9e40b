import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { screenLayout } from '@/navigation/screenLayout';
import { ChatTabsContainer } from './ChatTabsContainer';
import { DismissNotificationContainer } from './notifications/DismissNotificationContainer';
import type { ChatParams } from './routes';

const ChatViewContainer = lazyScreen(() => import('./conversation/ChatViewContainer'));
const NotificationContainer = lazyScreen(() => import('./notifications/NotificationContainer'));
const NotificationHistoryContainer = lazyScreen(() => import('./notifications/NotificationHistoryContainer'));

const Stack = createNativeStackNavigator<ChatParams>();

export default function ChatNavigator() {
  return (
    <>
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="ChatTabs" component={ChatTabsContainer} options={getTabScreenNavigationOptions} />
        <Stack.Screen
          name="ChatView"
          component={ChatViewContainer}
          getId={({ params }) => params.channelUrl}
          options={({ route }) => titledHeader(route.params.channelName || 'Chat')}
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
