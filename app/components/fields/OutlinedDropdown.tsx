import React, { useState } from 'react';
import { Keyboard } from 'react-native';
import { ListDialog, type Option } from '../overlays/ListDialog';
import { OutlinedSelectButton } from '../buttons/OutlinedSelectButton';

type Props<T extends Option> = {
  label?: string | number;
  value?: string | number;
  items: readonly T[];
  onSelect: (option: T) => void;
  width?: number;
  error?: string;
  testID?: string;
};

/** A select field in the outlined look. */
export function OutlinedDropdown<T extends Option>({ items, onSelect, ...field }: Props<T>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <OutlinedSelectButton
        {...field}
        icon="chevron-down"
        expanded={isOpen}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <ListDialog
        isVisible={isOpen}
        onBackdropPress={close}
        title={String(field.label ?? '')}
        value={String(field.value ?? '')}
        data={items}
        onSelect={(option) => {
          onSelect(option);
          close();
        }}
      />
    </>
  );
}
