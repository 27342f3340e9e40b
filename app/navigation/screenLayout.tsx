import type { ReactElement } from 'react';
import { ErrorBoundary } from '@core/views/loading/ErrorBoundary';
import { WhenHomeIsKnown } from '@/components/loading/WhenHomeIsKnown';
import { ScreenFailure } from './ScreenFailure';

type Props = { children: ReactElement };

/** Used by every navigator: if a screen fails, the other screens and the header keep working. */
export const screenLayout = ({ children }: Props) => (
  <ErrorBoundary failed={(retry) => <ScreenFailure onRetry={retry} />}>{children}</ErrorBoundary>
);

/** For screens that need the unit or its property. A link can open them before the unit has been read. */
export const homeScreenLayout = (props: Props) => <WhenHomeIsKnown>{screenLayout(props)}</WhenHomeIsKnown>;
