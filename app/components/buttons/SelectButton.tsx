import React from 'react';
import { PickerField, type PickerFieldProps } from '@core/views/fields/PickerField';
import { appStyles } from '@/theme';
import { getFieldColors } from '../fields/fieldColors';
import { labelStyles } from '../fields/TextInputWithLabel';

const width = 0.8 * appStyles.dimension.fullWidth;
const getPillStyle = () => ({
  borderColor: appStyles.theme.getLine1(),
  fontFamily: appStyles.font.type.medium,
  labelStyle: labelStyles.label,
});

/** Looks like the text fields beside it, and opens something to choose from. */
export const SelectButton = ({ look = 'pill', style, ...props }: PickerFieldProps) => (
  <PickerField
    {...getFieldColors()}
    {...(look === 'pill' && getPillStyle())}
    {...props}
    look={look}
    style={[{ width }, style]}
  />
);
