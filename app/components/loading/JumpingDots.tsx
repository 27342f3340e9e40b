import React from 'react';
import { JumpingDots as CoreJumpingDots } from '@core/views/loading/JumpingDots';
import { appStyles } from '@/theme';

/** Fills its parent while something is being fetched; a property's own colours go with neutral dots. */
export const JumpingDots = () => <CoreJumpingDots neutral={!appStyles.theme.isDefault()} />;
