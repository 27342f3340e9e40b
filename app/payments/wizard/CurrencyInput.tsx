import { useRef, useState } from 'react';
import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { getCaret } from '@core/views/fields/caret';
import { money } from '@core/utils/money';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';

type Props = {
  /** In cents. */
  value: number;
  onValueChange: (cents: number) => void;
  /** Names the field for screen readers. */
  label: string;
  editable?: boolean;
  /** A higher amount isn't taken. */
  max?: number;
  placeholder?: string;
  /** An amount of nothing shows as nothing. */
  hideZero?: boolean;
  style?: StyleProp<TextStyle>;
};

/** Digits come in from the right, cents first, as at a till: 5, 0, 0 is $5.00. */
export function CurrencyInput({
  value,
  onValueChange,
  label,
  editable = true,
  max = Number.MAX_SAFE_INTEGER,
  hideZero,
  ...field
}: Props) {
  const shown = hideZero && value === 0 ? '' : money.displayCentsAsDollars(value);
  const caret = useRef<number>(undefined);
  const [selection, setSelection] = useState<TextInputProps['selection']>();

  function change(text: string) {
    const behind = text.length - (caret.current ?? text.length);
    caret.current = undefined;
    const cents = Number(text.replace(/\D/g, ''));
    if (cents > max) return;
    // The caret keeps its place among the digits while signs and zeros come and go before it.
    const place = Math.max(0, money.displayCentsAsDollars(cents).length - behind);
    setSelection({ start: place, end: place });
    onValueChange(cents);
  }
  return (
    <TextInputWithBorder
      {...field}
      placeHolder={field.placeholder}
      aria-label={label}
      keyboardType="number-pad"
      contextMenuHidden
      disabled={!editable}
      value={shown}
      selection={selection}
      onChange={(event) => {
        caret.current = getCaret(event);
      }}
      onChangeText={change}
      onSelectionChange={() => setSelection(undefined)}
    />
  );
}
