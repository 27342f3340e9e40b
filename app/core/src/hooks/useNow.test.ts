import { act, renderHook } from '@testing-library/react-native';
import { time } from '../utils/time';
import { useNow } from './useNow';

test('a text about the time goes on while its view stays as it is, and the clock stops with the view', () => {
  jest.useFakeTimers({ now: new Date('2026-03-01T12:00') });
  const written = Date.now() / 1000;
  const { result, unmount } = renderHook(() => time.convertTimeStampToDateString(written, useNow()));
  expect(result.current).toBe('a few seconds ago');
  act(() => jest.advanceTimersByTime(5 * 60_000));
  expect(result.current).toBe('5 minutes ago');
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
