import React from 'react';
import { ProgressBar, type ProgressBarProps } from '@core/views/loading/ProgressBar';
import { appStyles } from '@/theme';

export const ThemedProgressBar = ({
  progressBackgroundColor = appStyles.theme.getLine2(),
  progressIndicatorBackgroundColor = appStyles.theme.getAccent(),
  ...props
}: ProgressBarProps) => (
  <ProgressBar
    {...props}
    progressBackgroundColor={progressBackgroundColor}
    progressIndicatorBackgroundColor={progressIndicatorBackgroundColor}
  />
);
