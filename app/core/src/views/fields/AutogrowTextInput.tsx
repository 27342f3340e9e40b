import React from 'react';
import { Field, type FieldProps } from './Field';

/** The outlined field for text of any length: it grows with its content and tells how high that is. */
export const AutogrowTextInput = (props: FieldProps) => <Field {...props} look="outlined" />;
