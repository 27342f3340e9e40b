import { useEffect } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { fieldOf } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import type { ChatParams } from '../routes';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';
import { ChatView } from './ChatView';

/** A request to mark the channel as read can get lost, so it is repeated while something is unread. */
const ASK_AGAIN_MS = 2000;

/** Marks the conversation as read while it is on the screen and the app is in the foreground. */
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
  const conversation = useFreshStoreData(
    {
      get: (state) => chatSelector.getConversation(state, channelUrl),
      hasFailed: chatSelector.hasLatestMessagesFailed,
      fetch: () => chatAction.fetchLatestMessages(channelUrl),
    },
    { id: channelUrl },
  );
  useReadMarks(channelUrl);
  return (
    <ChatView
      conversation={conversation}
      me={useAppSelector(chatSelector.getSelfId)}
      messages={useAppSelector((state) => chatSelector.getFormattedMessagesForChannel(state, channelUrl))}
      isConnecting={useAppSelector(chatSelector.getIsChatConnecting)}
      isLoadingPrevious={useAppSelector(chatSelector.isFetchingPreviousMessages)}
      isHeldUp={useAppSelector((state) => textsSelector.isHeldUp(state, fieldOf.conversation(channelUrl)))}
      sendMessage={(text) => dispatch(chatAction.sendMessage(channelUrl, text))}
      loadPreviousMessages={() =>
        dispatch(chatAction.loadPreviousMessages(channelUrl, 'You are all caught up'))
      }
    />
  );
}
