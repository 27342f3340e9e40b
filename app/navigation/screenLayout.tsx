import type { ReactElement } from 'react';
import { ErrorBoundary } from '@core/views/loading/ErrorBoundary';
import { ScreenFailure } from './ScreenFailure';

/** Of every navigator: a screen that fails leaves the others, and the header above it, as they are. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary failed={(retry) => <ScreenFailure onRetry={retry} />}>{children}</ErrorBoundary>
);
