import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { AutogrowTextInput } from '@/components/fields/AutogrowTextInput';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  placeholder: string;
  buttonText: string;
  value: string;
  onChangeText: (text: string) => void;
  onPress: () => void;
};

/** A text field that grows with its text, and what sends it. */
export function TextInputWithButton({ placeholder, buttonText, value, onChangeText, onPress }: Props) {
  const { getText2, getPrimaryText } = appStyles.theme;
  const disabled = value === '';
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <AutogrowTextInput multiline placeholder={placeholder} value={value} onChangeText={onChangeText} />
      </View>
      <Touchable disabled={disabled} onPress={onPress} style={styles.button}>
        <Text style={[styles.text, { color: disabled ? getText2() : getPrimaryText() }]}>{buttonText}</Text>
      </Touchable>
    </View>
  );
}

const { space, text, touchTarget } = appStyles;
const styles = createThemedStyles({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.s },
  field: { flex: 1 },
  button: { minWidth: touchTarget, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  text: { ...text.label, ...text.strong },
});
