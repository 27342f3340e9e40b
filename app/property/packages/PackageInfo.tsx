import { Text, View } from 'react-native';
import type { PackageRecord } from '@core/api/types';
import { formatter } from '@core/utils/formatter';
import { string } from '@core/utils/string';
import { Line } from '@/components/cards/Line';
import { appStyles, createThemedStyles } from '@/theme';

export function PackageInfo({ data }: { data: PackageRecord }) {
  const rows = {
    Carrier: string.humanizeString(data.carrier_type),
    'Tracking #': data.tracking_number,
    Size: string.humanizeString(data.size),
    Condition: string.humanizeString(data.condition),
    Recipient: formatter.formatName(data.deliver_to_first_name, data.deliver_to_last_name),
    Unit: data.unit_name,
    'Received By': formatter.formatName(data.received_by_first_name, data.received_by_last_name),
  };
  return (
    <View style={styles.list}>
      {Object.entries(rows).map(([label, value]) => (
        <View key={label}>
          <View style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
          <Line />
        </View>
      ))}
      {!!data.notes && (
        <View style={styles.notes}>
          <Text style={styles.label}>Notes</Text>
          <Text style={styles.text}>{data.notes}</Text>
        </View>
      )}
    </View>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  list: { paddingHorizontal: 0.07 * dimension.fullWidth, paddingBottom: space.xl },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space.m,
    paddingVertical: space.m,
  },
  label: { ...text.body, flexShrink: 0 },
  value: { ...text.label, flexShrink: 1, textAlign: 'right' },
  notes: { gap: space.s, paddingTop: space.l },
  text: text.label,
});
