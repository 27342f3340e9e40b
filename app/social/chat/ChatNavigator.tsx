import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { ChatTabsContainer } from './home/ChatTabsContainer';
import { NotificationStack, Stack } from './notifications/NotificationStack';

const ChatViewContainer = lazyScreen(() => import('./conversation/ChatViewContainer'));

export default function ChatNavigator() {
  return (
    <NotificationStack>
      <Stack.Screen name="ChatTabs" component={ChatTabsContainer} options={getTabScreenNavigationOptions} />
      <Stack.Screen
        name="ChatView"
        component={ChatViewContainer}
        getId={({ params }) => params.channelUrl}
        options={({ route }) => titledHeader(route.params.channelName || 'Chat')}
      />
    </NotificationStack>
  );
}
