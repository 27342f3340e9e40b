import React from 'react';
import { PickerField, type PickerFieldProps } from '@core/views/fields/PickerField';
import { appStyles } from '@/theme';
import { getFieldColors } from '../fields/fieldColors';
import { labelStyles } from '../fields/TextInputWithLabel';

const width = 0.8 * appStyles.dimension.fullWidth;

/** A pill among the text fields that opens something to choose from. */
export const SelectButton = ({ style, ...props }: PickerFieldProps) => (
  <PickerField
    {...getFieldColors()}
    borderColor={appStyles.theme.getLine1()}
    fontFamily={appStyles.font.type.medium}
    labelStyle={labelStyles.label}
    {...props}
    style={[{ width }, style]}
  />
);
