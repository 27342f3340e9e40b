import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { money } from '@core/utils/money';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { appStyles } from '@/theme';

type Props = {
  /** In cents. */
  value: number;
  onValueChange: (cents: number) => void;
  /** Names the field for screen readers. */
  label: string;
  editable?: boolean;
  /** Higher amounts are ignored. */
  max?: number;
  placeholder?: string;
  /** Shows the placeholder in place of $0.00. */
  hideZero?: boolean;
};

/** Digits come in from the right, cents first, as at a till: 5, 0, 0 is $5.00. */
export function CurrencyInput({
  value,
  onValueChange,
  label,
  editable = true,
  max = Number.MAX_SAFE_INTEGER,
  hideZero,
  placeholder,
}: Props) {
  const display = (cents: number) => (hideZero && cents === 0 ? '' : money.displayCentsAsDollars(cents));
  const shown = display(value);
  const [selection, setSelection] = useState<TextInputProps['selection']>();
  const putCaretBehind = ({ length }: string) => setSelection({ start: length, end: length });

  return (
    <TextInputWithBorder
      placeholder={placeholder}
      style={style}
      aria-label={label}
      keyboardType="number-pad"
      contextMenuHidden
      disabled={!editable}
      value={shown}
      selection={selection}
      onSelectionChange={({ nativeEvent: { selection: chosen } }) => {
        if (chosen.start === chosen.end && chosen.end < shown.length) putCaretBehind(shown);
      }}
      onChangeText={(text) => {
        const cents = Number(text.replace(/\D/g, ''));
        if (cents > max) return;
        putCaretBehind(display(cents));
        onValueChange(cents);
      }}
    />
  );
}

const { dimension, fontScale, space } = appStyles;
const style = {
  width: Math.min(0.4 * fontScale * dimension.fullWidth, dimension.fullWidth - 2 * space.l),
  marginLeft: 'auto', // stays on the right when it wraps to a new line
  textAlign: 'right',
} as const;
