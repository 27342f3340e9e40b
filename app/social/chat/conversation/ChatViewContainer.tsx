import { useCallback, useEffect, useLayoutEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ChatParams } from '../routes';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';
import { ChatView } from './ChatView';

/** A read mark may come too early or get lost: it is asked for again while something is unread. */
const ASK_AGAIN_MS = 2000;

/** Only what lies in front of the resident gets read. */
function useReadMarks(channelUrl: string) {
  const dispatch = useAppDispatch();
  const hasUnread = useAppSelector(
    (state) => (chatSelector.getChannel(state, channelUrl)?.unreadMessageCount ?? 0) > 0,
  );
  const isActive = useAppSelector(({ appstate }) => appstate.state === 'active');
  const isRead = useIsFocused() && isActive && hasUnread;
  useEffect(() => {
    if (!isRead) return;
    const ask = () => dispatch(chatAction.markAsRead(channelUrl));
    ask();
    const timer = setInterval(ask, ASK_AGAIN_MS);
    return () => clearInterval(timer);
  }, [dispatch, channelUrl, isRead]);
}

export default function ChatViewContainer({ route }: NativeStackScreenProps<ChatParams, 'ChatView'>) {
  const { channelUrl } = route.params;
  const dispatch = useAppDispatch();
  const channel = useAppSelector((state) => chatSelector.getChannel(state, channelUrl));
  const messages = useAppSelector((state) => chatSelector.getFormattedMessagesForChannel(state, channelUrl));
  const hasHistory = useAppSelector((state) => !!chatSelector.getHistory(state, channelUrl));
  const hasFailed = useAppSelector(chatSelector.hasLatestMessagesFailed);
  const isFetching = useAppSelector(chatSelector.isFetchingLatestMessages);
  const unsentText = useAppSelector((state) => chatSelector.getUnsentText(state, channelUrl));

  const fetchLatest = useCallback(
    () => dispatch(chatAction.fetchLatestMessages(channelUrl)),
    [dispatch, channelUrl],
  );
  useLayoutEffect(() => {
    fetchLatest(); // before the first drawing, which would show an empty conversation otherwise
  }, [fetchLatest]);
  useReadMarks(channelUrl);

  const isEmpty = !hasHistory && messages.length === 0;
  const isHere = channel && !(isEmpty && (isFetching || hasFailed));
  return (
    <ChatView
      state={isHere ? 'ready' : hasFailed ? 'failed' : 'waiting'}
      me={useAppSelector(chatSelector.getSelfId)}
      messages={messages}
      isConnecting={useAppSelector(chatSelector.getIsChatConnecting)}
      isLoadingPrevious={useAppSelector(chatSelector.isFetchingPreviousMessages)}
      isReadOnly={!!channel?.metaData?.r_roles?.includes('resident')}
      unsentText={unsentText}
      onUnsentTextTaken={() => dispatch(chatAction.unsentTextTaken(channelUrl))}
      sendMessage={(text) => dispatch(chatAction.sendMessage(channelUrl, text))}
      loadPreviousMessages={() =>
        dispatch(chatAction.loadPreviousMessages(channelUrl, 'You are all caught up'))
      }
      onRetry={fetchLatest}
    />
  );
}
