import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';

type Props = { message: string; hasFailed: boolean; fetchData: () => void };

/** In place of a list without rows: there are none, or they didn't come. */
export const EmptyList = ({ message, hasFailed, fetchData }: Props) =>
  hasFailed ? <TryAgain onRetry={fetchData} /> : <EmptyBackgroundWithMessage message={message} />;
