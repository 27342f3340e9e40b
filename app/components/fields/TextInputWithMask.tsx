import React, { useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { getCaret } from '@core/views/fields/caret';
import type { FieldProps } from '@core/views/fields/Field';
import { applyMask, editMasked, getRawValue, type MaskOptions, type MaskType } from '@core/views/fields/mask';
import { TextField } from './TextField';

type Props = FieldProps & {
  maskType: MaskType;
  maskOptions?: MaskOptions;
  /** Receives the raw value, unless `onChangeMaskValue` is given. */
  onChangeText?: (value: string) => void;
  /** Receives the text as it is shown. */
  onChangeMaskValue?: (text: string) => void;
};

/**
 * Puts typed and pasted digits between the separators of the mask, and keeps the caret where the resident is typing.
 */
export function TextInputWithMask({
  maskType,
  maskOptions = {},
  value = '',
  onChangeText,
  onChangeMaskValue,
  ...props
}: Props) {
  const shown = applyMask(maskType, maskOptions, String(value));
  const caret = useRef<number>(undefined);
  const [selection, setSelection] = useState<TextInputProps['selection']>();

  const change = (text: string) => {
    const edited = editMasked(maskType, maskOptions, shown, { text, caret: caret.current ?? text.length });
    caret.current = undefined;
    // The toolkit moves the caret to the end whenever the text isn't the typed one.
    if (edited.text !== text) setSelection({ start: edited.caret, end: edited.caret });
    if (onChangeMaskValue) onChangeMaskValue(edited.text);
    else onChangeText?.(getRawValue(maskType, edited.text));
  };

  return (
    <TextField
      keyboardType="number-pad"
      {...props}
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
