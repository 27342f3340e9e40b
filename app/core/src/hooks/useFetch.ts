import { type AsyncOptions, useAsync } from './useAsync';

type FetchOptions<Data> = Omit<AsyncOptions<Data>, 'deferFn'> & { promiseFn: () => Promise<Data> };

/** Loads when the view is first shown. `isFetching` is for that first load, `isRefetching` for later ones. */
export function useFetch<Data>(options: FetchOptions<Data>) {
  const { data, error, isLoading, hasRunMoreThanOnce, reload } = useAsync(options);
  return {
    data,
    error,
    isLoading,
    isFetching: isLoading && !hasRunMoreThanOnce,
    isRefetching: isLoading && hasRunMoreThanOnce,
    refetch: reload,
  };
}
