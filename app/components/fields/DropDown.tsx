import React, { useState } from 'react';
import { Keyboard, type StyleProp, type TextStyle } from 'react-native';
import { string } from '@core/utils/string';
import type { FieldLook } from '@core/views/fields/FieldFrame';
import { readAgain, type ServerData } from '@/store/hooks/server';
import { testIds } from '@/vocabulary/testIds';
import { ListDialog, type Option } from '../overlays/ListDialog';
import { NestedListDialog, type ChosenNode, type OptionNode } from '../overlays/NestedListDialog';
import { SelectButton } from '../buttons/SelectButton';

type Props<T extends Option> = {
  look?: FieldLook;
  value?: string;
  /** Shown while there is no value. */
  defaultText?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<TextStyle>;
  error?: string;
  borderColor?: string;
  disabled?: boolean;
  /** Where the options are read from. If that has failed, opening the dialog tries again. */
  source?: ServerData<unknown>;
  testID?: string;
} & (
  | { nested?: false; options: readonly T[]; onSelect: (option: T) => void }
  | { nested: true; options: readonly OptionNode[]; onSelect: (option: ChosenNode) => void }
);

/** A select field over a flat list or a tree of options. */
export function DropDown<T extends Option>(props: Props<T>) {
  const {
    value,
    defaultText,
    title,
    titleStyle,
    source,
    nested: _,
    options: __,
    onSelect: ___,
    ...field
  } = props;
  const [isDialogVisible, setDialogVisible] = useState(false);
  const close = () => setDialogVisible(false);
  const dialog = { isVisible: isDialogVisible, onBackdropPress: close, title: title || defaultText };
  const choose =
    <O,>(report: (option: O) => void) =>
    (option: O) => {
      report(option);
      close();
    };
  return (
    <>
      <SelectButton
        testID={testIds.workOrder.CATEGORY}
        {...field}
        icon="chevron-down"
        label={title}
        {...(titleStyle && { labelStyle: titleStyle })}
        value={string.humanizeString(value)}
        placeholder={defaultText}
        expanded={isDialogVisible}
        onPress={() => {
          Keyboard.dismiss();
          if (source) readAgain(source);
          setDialogVisible(true);
        }}
      />
      {props.nested ? (
        <NestedListDialog {...dialog} data={props.options} onSelect={choose(props.onSelect)} />
      ) : (
        <ListDialog
          {...dialog}
          source={source}
          data={props.options}
          onSelect={choose(props.onSelect)}
          value={value}
        />
      )}
    </>
  );
}
