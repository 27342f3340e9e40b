import { View } from 'react-native';
import { tracker } from '@core/services/tracker';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useAppDispatch } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { chatAction } from '../state/actions';
import { NotificationList } from './NotificationList';

/** The property's notifications, without dismissed ones. */
export function NotificationsContainer() {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.screen}>
      <NotificationList
        tryToDismissNotification={(messageId) => dispatch(chatAction.tryToDismissNotification(messageId))}
      />
      <ActionButton
        actionButtonItems={menu}
        onPress={(isOpen) => isOpen && tracker.logEvent('CHAT_ADDITIONAL_ACTIONS_CLICKED')}
      />
    </View>
  );
}

const menu = [
  {
    title: 'History',
    routeName: 'NotificationHistory',
    icon: 'time-outline',
    trackingEvent: 'CHAT_HISTORY_CLICKED',
  },
] as const;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: appStyles.theme.background },
});
