import { act, renderHook } from '@testing-library/react-native';
import { useAsync } from './useAsync';
import { useFetch } from './useFetch';

/** Work that ends when the test says so. */
function controlled<Data>() {
  const calls: { resolve: (data: Data) => void; reject: (error: Error) => void }[] = [];
  const work = () => new Promise<Data>((resolve, reject) => calls.push({ resolve, reject }));
  return { work, calls, finish: (n: number, data: Data) => act(async () => calls[n]?.resolve(data)) };
}

test('a first load, a later one that keeps the data, and a failure', async () => {
  const { work, calls, finish } = controlled<string>();
  const onReject = jest.fn();
  const { result } = renderHook(() => useFetch({ promiseFn: work, onReject }));
  expect(result.current).toMatchObject({ isFetching: true, isRefetching: false, data: undefined });

  await finish(0, 'first');
  expect(result.current).toMatchObject({ isFetching: false, data: 'first' });

  act(() => void result.current.refetch());
  expect(result.current).toMatchObject({ isFetching: false, isRefetching: true, data: 'first' });
  await act(async () => calls[1]?.reject(new Error('Network error')));
  expect(result.current).toMatchObject({ isRefetching: false, data: 'first' });
  expect(result.current.error?.message).toBe('Network error');
  expect(onReject).toHaveBeenCalledTimes(1);
});

test('of overlapping runs only the last one counts', async () => {
  const { work, finish } = controlled<string>();
  const onResolve = jest.fn();
  const { result } = renderHook(() => useAsync({ deferFn: (_day: number) => work(), onResolve }));
  expect(result.current.isLoading).toBe(false);

  act(() => void result.current.run(1));
  act(() => void result.current.run(2));
  await finish(1, 'second day');
  await finish(0, 'first day');
  expect(result.current).toMatchObject({ data: 'second day', isLoading: false, counter: 2 });
  expect(onResolve.mock.calls).toEqual([['second day']]);
});

test('nothing is reported to a view that is gone', async () => {
  const { work, finish } = controlled<string>();
  const onResolve = jest.fn();
  const { unmount } = renderHook(() => useAsync({ promiseFn: work, onResolve }));
  unmount();
  await finish(0, 'late');
  expect(onResolve).not.toHaveBeenCalled();
});

test('a run uses the values of the latest drawing', async () => {
  const load = jest.fn(async (day: number) => day);
  const { result, rerender } = renderHook(
    ({ day }: { day: number }) => useAsync({ promiseFn: () => load(day) }),
    {
      initialProps: { day: 1 },
    },
  );
  await act(async () => {});
  rerender({ day: 2 });
  expect(load).toHaveBeenCalledTimes(1);
  await act(() => result.current.reload());
  expect(result.current.data).toBe(2);
});
