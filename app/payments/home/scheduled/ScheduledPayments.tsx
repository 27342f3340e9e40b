import { useState } from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { getAutoPayCount } from '../../rules/autopays';
import { getFlexPayEnrolled } from '../../rules/flexRent';
import { usePayments } from '../../state/usePaymentContext';
import { AutopaySheet } from '../actions/AutopaySheet';
import { FlexRentDetails } from './FlexRentDetails';
import { Tile } from './Tile';

/** Payments that are made automatically. */
export function ScheduledPayments() {
  const [open, setOpen] = useState<'autopays' | 'flexRent'>();
  const close = () => setOpen(undefined);
  const isEnrolled = usePayments(getFlexPayEnrolled);
  const status = usePayments(({ flexPay }) => flexPay?.status) ?? '';
  const count = usePayments(getAutoPayCount) ?? 0;
  const split = isEnrolled && count > 0;
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        Scheduled Payments
      </Text>
      <View style={styles.tiles}>
        {isEnrolled && (
          <Tile
            icon="egg"
            name={split ? 'Best Egg |\nFlexible Rent' : 'Best Egg | Flexible Rent'}
            status={status === 'Enrolled' ? 'Active' : status}
            split={split}
            onPress={() => setOpen('flexRent')}
          />
        )}
        {count > 0 && (
          <Tile
            icon="repeat"
            name={split ? 'Auto-\nPayments' : 'Auto-Payments'}
            status={`${count} Active`}
            split={split}
            onPress={() => setOpen('autopays')}
          />
        )}
      </View>
      <FlexRentDetails isVisible={open === 'flexRent'} onClose={close} />
      <AutopaySheet isVisible={open === 'autopays'} onClose={close} />
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  section: { gap: space.m, padding: space.l, paddingTop: space.m, backgroundColor: theme.background },
  title: text.sectionTitle,
  tiles: { flexDirection: 'row', gap: space.m },
});
