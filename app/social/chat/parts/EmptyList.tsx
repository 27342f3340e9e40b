import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';

/** In place of a list without rows. Only when it has come does that mean that there is nothing. */
export function EmptyList({ message = '' }: { message?: string }) {
  const dispatch = useAppDispatch();
  const arrival = useAppSelector(chatSelector.getArrival);
  if (arrival === 'waiting') return <JumpingDots />;
  if (arrival === 'failed') return <TryAgain onRetry={() => dispatch(chatAction.fetchChannels())} />;
  return <EmptyBackgroundWithMessage message={message} />;
}
