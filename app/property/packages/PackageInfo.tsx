import { Text, View } from 'react-native';
import type { PackageRecord } from '@core/api/types';
import { formatter } from '@core/utils/formatter';
import { string } from '@core/utils/string';
import { DetailsList } from '@/components/cards/DetailsList';
import { appStyles, createThemedStyles } from '@/theme';

export function PackageInfo({ data }: { data: PackageRecord }) {
  const rows = [
    { name: 'Carrier', value: string.humanizeString(data.carrier_type) },
    { name: 'Tracking #', value: data.tracking_number },
    { name: 'Size', value: string.humanizeString(data.size) },
    { name: 'Condition', value: string.humanizeString(data.condition) },
    { name: 'Recipient', value: formatter.formatName(data.deliver_to_first_name, data.deliver_to_last_name) },
    { name: 'Unit', value: data.unit_name },
    {
      name: 'Received By',
      value: formatter.formatName(data.received_by_first_name, data.received_by_last_name),
    },
  ];
  return (
    <View style={styles.list}>
      <DetailsList data={rows} />
      {!!data.notes && (
        <View style={styles.notes}>
          <Text style={styles.label}>Notes</Text>
          <Text style={styles.text}>{data.notes}</Text>
        </View>
      )}
    </View>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  list: { paddingHorizontal: appStyles.edge, paddingBottom: space.xl },
  label: text.body,
  notes: { gap: space.s, paddingTop: space.l },
  text: text.label,
});
