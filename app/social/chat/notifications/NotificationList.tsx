import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ChatMessage } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { json } from '@core/utils/json';
import { List } from '@core/views/lists/List';
import { GmailStyleSwipeableRow } from '@/components/lists/GmailStyleSwipeableRow';
import { appStyles, createThemedStyles } from '@/theme';
import { ChatRow } from '../parts/ChatRow';
import { EmptyList } from '../parts/EmptyList';
import type { ChatParams } from '../routes';
import { messageDataKeys } from '../state/actions';
import { LoadMore } from './LoadMore';
import { isDismissed, isRead } from '../state/notificationData';

type Props = {
  data: readonly ChatMessage[];
  isLoadingPrevious: boolean;
  loadPreviousMessages: () => void;
  /** With it a notification can be dismissed, and those that were are left out. */
  tryToDismissNotification?: (messageId: number) => void;
};

export function NotificationList({ data, tryToDismissNotification, ...earlier }: Props) {
  const navigation = useNavigation<NativeStackNavigationProp<Pick<ChatParams, 'Notification'>>>();
  if (data.length === 0) return <EmptyList message="There are currently no notifications" />;

  const shouldRenderDismiss = !!tryToDismissNotification;
  const drawRow = ({ messageId, message, createdAt, data }: ChatMessage) => (
    <ChatRow
      title={json.getValue(data, messageDataKeys.TITLE, '')}
      message={message}
      createdAt={createdAt}
      showAvatar={false}
      highlighted={!isRead(data)}
      onPress={() => navigation.navigate('Notification', { messageId, shouldRenderDismiss })}
    />
  );
  const dismiss = (messageId: number) => {
    tryToDismissNotification?.(messageId);
    tracker.logEvent('CHAT_DISMISS_NOTIFICATIONS_SUMMARY_CLICKED');
  };
  return (
    <List
      reachesEdge={!shouldRenderDismiss} // the others stand above the tabs
      style={styles.list}
      data={shouldRenderDismiss ? data.filter((message) => !isDismissed(message.data)) : data}
      keyExtractor={({ messageId }) => String(messageId)}
      renderItem={({ item }) =>
        shouldRenderDismiss ? (
          <GmailStyleSwipeableRow rightText="Dismiss" onRightTextPressed={() => dismiss(item.messageId)}>
            {drawRow(item)}
          </GmailStyleSwipeableRow>
        ) : (
          drawRow(item)
        )
      }
      renderFooter={() => (
        <LoadMore isLoading={earlier.isLoadingPrevious} onPress={earlier.loadPreviousMessages} />
      )}
    />
  );
}

const styles = createThemedStyles({ list: { flex: 1, backgroundColor: appStyles.theme.background } });
