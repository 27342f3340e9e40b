import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { tracker } from '@core/services/tracker';
import { TabView } from '@/components/screens/TabView';
import { useAppSelector } from '@/store/hooks';
import { ConversationsContainer } from '../conversations/ConversationsContainer';
import { NotificationsContainer } from '../notifications/NotificationsContainer';
import type { ChatParams } from '../routes';
import { chatSelector } from '../state/selectors';

const pages = { conversations: ConversationsContainer, notifications: NotificationsContainer };

export function ChatTabsContainer({ route }: NativeStackScreenProps<ChatParams, 'ChatTabs'>) {
  const hasMessages = useAppSelector((state) => chatSelector.getUnreadCountForConversations(state) > 0);
  const hasNotifications = useAppSelector((state) => chatSelector.getUnreadCountForNotifications(state) > 0);
  return (
    <TabView
      routes={[
        { key: 'conversations', title: 'conversations', hasDot: hasMessages },
        { key: 'notifications', title: 'notifications', hasDot: hasNotifications },
      ]}
      index={route.params?.CHAT_TAB_INDEX}
      sceneMap={pages}
      lazy={false}
      onTabPress={({ route: { key } }) =>
        key === 'notifications' && tracker.logEvent('CHAT_NOTIFICATIONS_CLICKED')
      }
    />
  );
}
