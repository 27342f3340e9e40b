import React, { useId, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { styles as core } from '@core/styles';
import { toPlainDigits } from '@core/utils/digits';
import { FieldFrame, hasFloatingLabel, type FieldAppearance } from './FieldFrame';
import { focusNextField } from './focusNextField';
import { useGrowth } from './growth';
import { keepsFocus } from './keyStrokes';
import { Touchable } from '../buttons/Touchable';

export type FieldProps = Omit<TextInputProps, 'style' | 'value' | 'defaultValue'> &
  FieldAppearance & {
    value?: string | number;
    /** Whether a multi-line field becomes higher with its text. */
    grows?: boolean;
    /** Told how high the text of a multi-line field is. */
    onHeightChange?: (height: number) => void;
    showHideTextStyle?: StyleProp<TextStyle>;
    ref?: Ref<TextInput>;
  };

/** The text field of every form. Secret text can be shown and hidden again. */
export function Field({ ref, grows = true, onHeightChange, showHideTextStyle, ...props }: FieldProps) {
  const { look, label, labelStyle, outlineColor, borderColor, textColor, errorColor, fontFamily, ...rest } =
    props;
  const { error, help, disabled = false, accessory, style: _, value = '', ...input } = rest;
  const { multiline = false, secureTextEntry = false, editable = true, placeholder } = input;
  const messageId = useId();
  const [focused, setFocused] = useState(false);
  const [revealed, setRevealed] = useState(false);
  const text = String(value);

  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  /** The keyboard's own button submits where `onSubmitEditing` says how, and otherwise leads to the next field. */
  const button: TextInputProps = input.onSubmitEditing
    ? { returnKeyType: 'go', submitBehavior: 'blurAndSubmit' }
    : { returnKeyType: 'next', onSubmitEditing: () => field.current && focusNextField(field.current) };
  const growth = useGrowth(field, { text, grows: grows && multiline, onHeightChange });

  const needsRoom = core.fontScale > 1 && !text && hasFloatingLabel(props); // of a large label in the field
  const toggle = secureTextEntry && !needsRoom && (
    <Touchable {...keepsFocus} onPress={() => setRevealed(!revealed)} style={styles.toggle}>
      <Text style={[styles.toggleText, { fontFamily, color: borderColor }, showHideTextStyle]}>
        {revealed ? 'HIDE' : 'SHOW'}
      </Text>
    </Touchable>
  );

  return (
    <FieldFrame
      {...props}
      messageId={messageId}
      accessory={toggle || accessory}
      focused={focused}
      filled={!!text}
    >
      {(style) => (
        <TextInput
          aria-label={label === undefined ? placeholder : String(label)}
          aria-invalid={!!error}
          aria-disabled={disabled}
          aria-describedby={messageId}
          accessibilityHint={error || help}
          selectionColor={outlineColor}
          placeholderTextColor={core.color.placeHolderText}
          underlineColorAndroid="transparent"
          textAlignVertical={multiline ? 'top' : 'center'}
          blurOnSubmit={false}
          {...(!multiline && button)}
          {...input}
          {...growth}
          ref={field}
          value={text}
          placeholder={focused || !hasFloatingLabel(props) ? placeholder : undefined}
          editable={editable && !disabled}
          // Fields for numbers ask for a keyboard. Prose and passwords stay as they are typed.
          onChangeText={(typed) => input.onChangeText?.(input.keyboardType ? toPlainDigits(typed) : typed)}
          secureTextEntry={secureTextEntry && !revealed}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={[noOutline, style]}
        />
      )}
    </FieldFrame>
  );
}

// The frame shows the focus instead of the browser's outline. The margin keeps all of it in sight.
const noOutline: object = { outlineStyle: 'none', scrollMargin: 12 };

const styles = StyleSheet.create({
  toggle: {
    alignSelf: 'stretch',
    minWidth: core.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: core.space.m,
  },
  toggleText: { fontSize: core.responsiveFontSize(1.54) },
});
