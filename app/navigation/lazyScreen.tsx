import type { ComponentType } from 'react';
import { lazyView } from '@core/views/loading/lazyView';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { ScreenFailure } from './ScreenFailure';

/** A screen that loads when it is opened: `lazyScreen(() => import('./Details'))`. */
export const lazyScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazyView(load, {
    waiting: () => <JumpingDots />,
    failed: (retry) => <ScreenFailure onRetry={retry} />,
  });
