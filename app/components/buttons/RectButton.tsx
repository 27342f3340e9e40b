import React from 'react';
import { Touchable, type TouchableProps } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';

const shade = appStyles.setAlpha('black', 0.07);

/** A list row that can be pressed. */
export const RectButton = (props: TouchableProps) => <Touchable highlight={shade} {...props} />;
