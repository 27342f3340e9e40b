import React from 'react';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';

/** A card or row with the platform's own feedback to a press. */
export const TouchableNative = (props: TouchableProps) => (
  <Touchable highlight={appStyles.color.touchableBg} {...props} />
);
