import React from 'react';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { appStyles } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { EmptyBackgroundWithMessage } from '../screens/EmptyBackgroundWithMessage';

/** Used by itself below a list whose next page could not be loaded. */
export function TryAgainButton({ onRetry }: FailureProps) {
  const retry = () => onRetry(); // without the press event, which it could take for an argument of its own
  return (
    <OutlinedButton small text="Try again" width={0.4 * appStyles.dimension.fullWidth} onPress={retry} />
  );
}

type Props = FailureProps & { message?: string };

/** Takes the place of what couldn't be shown or read. */
export const TryAgain = ({ message = 'Something went wrong.', onRetry }: Props) => (
  <EmptyBackgroundWithMessage role="alert" message={message}>
    <TryAgainButton onRetry={onRetry} />
  </EmptyBackgroundWithMessage>
);
