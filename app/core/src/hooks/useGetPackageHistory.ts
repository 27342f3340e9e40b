import { api } from '../api';
import type { Id } from '../api/types';
import { messages } from '../utils/messages';
import { useAsync } from './useAsync';

export function useGetPackageHistory(packageId: Id, onError: (message: string) => void) {
  const { data, isLoading } = useAsync({
    promiseFn: () => api.getPackageHistory(packageId),
    onReject: (error) => onError(messages.failedToFetchPackageHistory(error)),
  });
  return { isFetching: isLoading, history: data ?? [] };
}
