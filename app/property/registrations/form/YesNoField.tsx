import { Text, View } from 'react-native';
import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { label: string; value: string; onChange: (answer: 'true' | 'false') => void };

/** Neither box is checked until there is an answer. */
export const YesNoField = ({ label, value, onChange }: Props) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.answers}>
      <CheckBox title="Yes" checked={value === 'true'} onPress={() => onChange('true')} />
      <CheckBox title="No" checked={!!value && value !== 'true'} onPress={() => onChange('false')} />
    </View>
  </View>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  row: { ...appStyles.splitRow, width: 0.8 * dimension.fullWidth },
  label: { ...text.label, flexShrink: 1 },
  answers: { flexDirection: 'row', gap: space.m },
});
