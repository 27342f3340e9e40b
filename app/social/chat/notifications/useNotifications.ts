import { useStoreData } from '@/store/hooks/server';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';

/** The messages of the notification channel, newest first. */
export const useNotifications = () =>
  useStoreData({
    get: chatSelector.getNotificationMessages,
    hasFailed: chatSelector.haveChannelsFailed,
    fetch: chatAction.fetchChannels,
  });
