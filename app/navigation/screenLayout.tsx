import type { ReactElement } from 'react';
import { ErrorBoundary } from '@core/views/loading/ErrorBoundary';
import { WhenHomeIsKnown } from '@/components/loading/WhenHomeIsKnown';
import { ScreenFailure } from './ScreenFailure';

type Props = { children: ReactElement };

/** Of every navigator: a screen that fails leaves the others, and the header above it, as they are. */
export const screenLayout = ({ children }: Props) => (
  <ErrorBoundary failed={(retry) => <ScreenFailure onRetry={retry} />}>{children}</ErrorBoundary>
);

/** For screens that need to know the home or its property: a link can open them before the unit was read. */
export const homeScreenLayout = (props: Props) => <WhenHomeIsKnown>{screenLayout(props)}</WhenHomeIsKnown>;
