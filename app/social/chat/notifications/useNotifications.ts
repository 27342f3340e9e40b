import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';

/** The messages of the notification channel, newest first, and the way to older ones. */
export function useNotifications() {
  const dispatch = useAppDispatch();
  const channelUrl = useAppSelector(chatSelector.getNotificationChannelUrl);
  return {
    data: useAppSelector((state) => chatSelector.getMessagesForChannelInDescendingOrder(state, channelUrl)),
    isLoadingPrevious: useAppSelector(chatSelector.isFetchingPreviousMessages),
    loadPreviousMessages: () =>
      dispatch(chatAction.loadPreviousMessages(channelUrl, 'You are all caught up')),
  };
}
