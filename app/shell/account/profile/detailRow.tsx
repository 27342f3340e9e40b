import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { ListItemRecord } from '@/components/lists/CustomizedListItem';
import { appStyles, createThemedStyles } from '@/theme';

/** The value takes all the room that the label leaves, so that e-mail addresses fit. */
export const detailRow = (label: ReactNode, value?: ReactNode): ListItemRecord => ({
  renderText: () => (
    <View style={[styles.row, typeof value !== 'string' && styles.line]}>
      {typeof label === 'string' ? <Text style={styles.text}>{label}</Text> : label}
      {typeof value === 'string' ? <Text style={[styles.text, styles.value]}>{value}</Text> : value}
    </View>
  ),
});

const styles = createThemedStyles({
  row: { ...appStyles.splitRow, flex: 1, minWidth: 0 },
  line: { flexWrap: 'nowrap' }, // an icon stays beside its text
  text: { ...appStyles.text.rowTitle, flexShrink: 1 },
  value: { ...appStyles.text.label, flexShrink: 1, minWidth: 0, textAlign: 'right' },
});
