import { Text } from 'react-native';
import type { PackageRecord } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { tracker } from '@core/services/tracker';
import { formatter } from '@core/utils/formatter';
import { List } from '@core/views/lists/List';
import { RectButton } from '@/components/buttons/RectButton';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';
import { type TrackingEvent, trackingEvents } from '@/vocabulary/trackingEvents';

const eventOf: Partial<Record<string, TrackingEvent>> = {
  received: trackingEvents.PACKAGE_TRACKING_RECEIVED,
  hold: trackingEvents.PACKAGE_TRACKING_ONHOLD,
  delivered: trackingEvents.PACKAGE_TRACKING_DELIVERED,
  returned: trackingEvents.PACKAGE_TRACKING_RETURNED,
};

function open({ id, vendor, status = '' }: PackageRecord) {
  const event = eventOf[status];
  if (event) tracker.logEvent(event, { id, vendor });
  navigation.navigate('Package', { packageId: id });
}

export const PackageList = ({ data }: { data: readonly PackageRecord[] }) => (
  <List
    reachesEdge
    data={data}
    keyExtractor={({ id }) => String(id)}
    showsVerticalScrollIndicator={false}
    renderSeparator={() => <Line />}
    renderFooter={() => <Line />}
    renderItem={({ item }) => {
      const recipient = formatter.formatName(item.deliver_to_first_name, item.deliver_to_last_name, true);
      const number = item.tracking_number && `#${item.tracking_number}`;
      return (
        <RectButton
          accessibilityLabel={[recipient, number].filter(Boolean).join(', ')}
          onPress={() => open(item)}
          style={styles.row}
        >
          <Text numberOfLines={appStyles.oneLine} style={styles.recipient}>
            {recipient}
          </Text>
          <Text numberOfLines={appStyles.oneLine} style={styles.number}>
            {number}
          </Text>
        </RectButton>
      );
    }}
  />
);

const { dimension, text, theme } = appStyles;
const styles = createThemedStyles({
  row: {
    ...appStyles.splitRow,
    minHeight: 64,
    paddingVertical: appStyles.space.s,
    paddingHorizontal: appStyles.edge,
  },
  recipient: { ...text.rowTitle, flexShrink: 1 },
  number: {
    flexShrink: 0,
    ...text.small,
    maxWidth: 0.35 * appStyles.fontScale * dimension.fullWidth,
    color: theme.accentDark25,
    textDecorationLine: 'underline',
  },
});
