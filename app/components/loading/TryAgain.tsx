import React from 'react';
import type { FailureProps } from '@core/views/loading/ErrorBoundary';
import { appStyles } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { EmptyBackgroundWithMessage } from '../screens/EmptyBackgroundWithMessage';

/** Also under a list whose next page couldn't be fetched. */
export function TryAgainButton({ onRetry }: FailureProps) {
  const retry = () => onRetry(); // not with the event of the press, which it could take for something to do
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
