import React, { useRef, useState } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { getCaret } from '@core/views/fields/caret';
import { Field, type FieldProps } from '@core/views/fields/Field';
import { applyMask, editMasked, getRawValue, type MaskOptions, type MaskType } from '@core/views/fields/mask';
import { getFieldColors } from './fieldColors';
import { OutlinedTextInput } from './OutlinedTextInput';
import { TextInputWithLabel } from './TextInputWithLabel';

export const textInputWithMaskTypes = {
  TEXT_FIELD: 'TextField',
  TEXT_INPUT_WITH_LABEL: 'TextInputWithLabel',
  OUTLINED_TEXT_INPUT: 'OutlinedTextInput',
} as const;

type Props = Omit<FieldProps, 'style' | 'look'> & {
  maskType: MaskType;
  maskOptions?: MaskOptions;
  /** Receives the raw value, unless `onChangeMaskValue` is given. */
  onChangeText?: (value: string) => void;
  /** Receives the text as it is shown. */
  onChangeMaskValue?: (text: string) => void;
  /** One of `textInputWithMaskTypes`. */
  inputType?: string;
  /** A "TextField" takes its tint here. */
  style?: StyleProp<TextStyle> | string;
  containerStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
};

/** Digits typed or pasted find their places among the separators; the caret stays where the resident works. */
export function TextInputWithMask({
  maskType,
  maskOptions = {},
  value = '',
  onChangeText,
  onChangeMaskValue,
  inputType = textInputWithMaskTypes.TEXT_INPUT_WITH_LABEL,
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
    <MaskedLook
      keyboardType="number-pad"
      {...props}
      inputType={inputType}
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

type LookProps = Pick<Props, 'inputType' | 'style' | 'containerStyle' | 'labelTextStyle'> &
  Omit<FieldProps, 'style'>;

function MaskedLook({ inputType, style, containerStyle, labelTextStyle, ...field }: LookProps) {
  const colors = getFieldColors();
  const tint = typeof style === 'string' ? { outlineColor: style } : {};
  const fieldStyle = typeof style === 'string' ? undefined : style;
  switch (inputType) {
    case textInputWithMaskTypes.TEXT_FIELD:
      return (
        <Field
          look="underlined"
          {...colors}
          {...tint}
          {...field}
          labelStyle={labelTextStyle}
          style={[containerStyle, fieldStyle]}
        />
      );
    case textInputWithMaskTypes.OUTLINED_TEXT_INPUT:
      return <OutlinedTextInput {...tint} {...field} style={fieldStyle} />;
    default:
      return <TextInputWithLabel {...tint} {...field} style={fieldStyle} />;
  }
}
