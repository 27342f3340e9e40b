import React from 'react';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';

/** A card or row that answers a press as the platform's own do. */
export const TouchableNative = (props: TouchableProps) => (
  <Touchable highlight={appStyles.color.touchableBg} {...props} />
);
