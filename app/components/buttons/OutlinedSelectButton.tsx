import React from 'react';
import { PickerField, type PickerFieldProps } from '@core/views/fields/PickerField';
import { getFieldColors } from '../fields/fieldColors';
import { outlinedFieldWidth } from '../fields/OutlinedTextInput';

type Props = Omit<PickerFieldProps, 'style' | 'look'> & { width?: number };

/** Stands among outlined text fields and opens something to choose from. */
export const OutlinedSelectButton = ({ width = outlinedFieldWidth.width, ...props }: Props) => (
  <PickerField {...getFieldColors()} {...props} look="outlined" style={{ width }} />
);
