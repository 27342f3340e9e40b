import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ChatMessage } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { json } from '@core/utils/json';
import { List } from '@core/views/lists/List';
import { roomForActionButton } from '@/components/buttons/ActionButton';
import { GmailStyleSwipeableRow } from '@/components/lists/GmailStyleSwipeableRow';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { ChatRow } from '../parts/ChatRow';
import { LoadMore } from '../parts/LoadMore';
import type { ChatParams } from '../routes';
import { chatAction, messageDataKeys } from '../state/actions';
import { isDismissed, isRead } from '../state/notificationData';
import { chatSelector } from '../state/selectors';
import { ClosingRow } from './ClosingRow';
import { useNotifications } from './useNotifications';

type Props = {
  /** If given, rows can be dismissed, and dismissed ones are left out. */
  tryToDismissNotification?: (messageId: number) => void;
};

export const NotificationList = (props: Props) => (
  <WhenLoaded answer={useNotifications()} failure="Something went wrong.">
    {(data) =>
      data.length > 0 ? (
        <Rows data={data} {...props} />
      ) : (
        <EmptyBackgroundWithMessage message="There are currently no notifications" />
      )
    }
  </WhenLoaded>
);

const getDismissed = (data: readonly ChatMessage[]) =>
  new Set(data.filter((message) => isDismissed(message.data)).map(({ messageId }) => messageId));

function Rows({ data, tryToDismissNotification }: Props & { data: readonly ChatMessage[] }) {
  const navigation = useNavigation<NativeStackNavigationProp<Pick<ChatParams, 'Notification'>>>();
  const dispatch = useAppDispatch();
  const channelUrl = useAppSelector(chatSelector.getNotificationChannelUrl);
  const isLoadingPrevious = useAppSelector(chatSelector.isFetchingPreviousMessages);
  const [dismissedBefore] = useState(() => getDismissed(data)); // later ones stay in the list as closed rows
  const isListed = ({ messageId, data }: ChatMessage) =>
    !(isDismissed(data) && dismissedBefore.has(messageId));
  const canDismiss = !!tryToDismissNotification;

  function dismiss(messageId: number) {
    tryToDismissNotification?.(messageId);
    tracker.logEvent('CHAT_DISMISS_NOTIFICATIONS_SUMMARY_CLICKED');
  }
  function renderItem({ item }: { item: ChatMessage }) {
    const { messageId, message, createdAt, data } = item;
    const row = (
      <ChatRow
        title={json.getValue(data, messageDataKeys.TITLE, '')}
        message={message}
        createdAt={createdAt}
        showAvatar={false}
        highlighted={!isRead(data)}
        onPress={() => navigation.navigate('Notification', { messageId, shouldRenderDismiss: canDismiss })}
      />
    );
    if (!canDismiss) return row;
    return (
      <ClosingRow isOpen={!isDismissed(data)}>
        <GmailStyleSwipeableRow rightText="Dismiss" onRightTextPressed={() => dismiss(messageId)}>
          {row}
        </GmailStyleSwipeableRow>
      </ClosingRow>
    );
  }
  return (
    <List
      reachesEdge={!canDismiss} // with `canDismiss` the list ends at the tab bar
      style={styles.list}
      contentContainerStyle={canDismiss && roomForActionButton}
      data={canDismiss ? data.filter(isListed) : data}
      keyExtractor={({ messageId }) => String(messageId)}
      renderItem={renderItem}
      renderFooter={() => (
        <LoadMore
          text="Load More Notifications"
          isLoading={isLoadingPrevious}
          onPress={() => dispatch(chatAction.loadPreviousMessages(channelUrl, 'You are all caught up'))}
        />
      )}
    />
  );
}

const styles = createThemedStyles({ list: { flex: 1, backgroundColor: appStyles.theme.background } });
