import React from 'react';
import type { ViewProps } from 'react-native';
import { styles as core } from '@core/styles';
import { KeyboardAvoidingView as Avoiding } from './keyboard';

type Props = ViewProps & { behavior?: 'padding' | 'height' | 'position'; keyboardVerticalOffset?: number };

const fill = { flex: 1, backgroundColor: core.color.screenBg };

/** Fills its parent and keeps its content above the keyboard, wherever on the screen it begins. */
export const KeyboardAvoidingView = ({ style, behavior = 'padding', ...props }: Props) => (
  <Avoiding automaticOffset behavior={behavior} {...props} style={[fill, style]} />
);
