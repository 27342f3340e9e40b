import { Text, View } from 'react-native';
import { CheckBox } from '@/components/fields/CheckBox';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { label: string; value: string; onChange: (answer: 'true' | 'false') => void };

/** Neither box is checked until there is an answer. */
export const YesNoField = ({ label, value, onChange }: Props) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <CheckBox title="Yes" checked={value === 'true'} onPress={() => onChange('true')} />
    <CheckBox title="No" checked={!!value && value !== 'true'} onPress={() => onChange('false')} />
  </View>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, width: 0.8 * dimension.fullWidth },
  label: { ...text.label, flex: 1 },
});
