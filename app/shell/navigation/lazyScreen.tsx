import type { ComponentType } from 'react';
import { lazyView } from '@core/views/lazyView';
import { JumpingDots } from '@/components/JumpingDots';

/** A screen that loads when it is opened: `lazyScreen(() => import('./Details'))`. */
export const lazyScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazyView(load, () => <JumpingDots />);
