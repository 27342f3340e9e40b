import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ChatMessage } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { json } from '@core/utils/json';
import { List } from '@core/views/lists/List';
import { GmailStyleSwipeableRow } from '@/components/lists/GmailStyleSwipeableRow';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { ChatRow } from '../parts/ChatRow';
import type { ChatParams } from '../routes';
import { chatAction, messageDataKeys } from '../state/actions';
import { LoadMore } from './LoadMore';
import { isDismissed, isRead } from '../state/notificationData';
import { chatSelector } from '../state/selectors';
import { useNotifications } from './useNotifications';

type Props = {
  /** With it rows can be dismissed, and dismissed ones are left out. */
  tryToDismissNotification?: (messageId: number) => void;
};

export function NotificationList({ tryToDismissNotification }: Props) {
  const navigation = useNavigation<NativeStackNavigationProp<Pick<ChatParams, 'Notification'>>>();
  const dispatch = useAppDispatch();
  const channelUrl = useAppSelector(chatSelector.getNotificationChannelUrl);
  const isLoadingPrevious = useAppSelector(chatSelector.isFetchingPreviousMessages);
  const notifications = useNotifications();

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
  const drawList = (data: readonly ChatMessage[]) => (
    <List
      reachesEdge={!shouldRenderDismiss} // below the other list is the tab bar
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
        <LoadMore
          isLoading={isLoadingPrevious}
          onPress={() => dispatch(chatAction.loadPreviousMessages(channelUrl, 'You are all caught up'))}
        />
      )}
    />
  );
  return (
    <WhenLoaded answer={notifications} failure="Something went wrong.">
      {(data) =>
        data.length > 0 ? (
          drawList(data)
        ) : (
          <EmptyBackgroundWithMessage message="There are currently no notifications" />
        )
      }
    </WhenLoaded>
  );
}

const styles = createThemedStyles({ list: { flex: 1, backgroundColor: appStyles.theme.background } });
