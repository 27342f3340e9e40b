import { act, render, screen } from '@testing-library/react-native';
import { showToast } from '../../services/showToast';
import { ToastHost } from './ToastHost';

test('a toast goes by itself, and a new one takes the place of the one before', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  act(() => showToast('Copied'));
  act(() => void jest.advanceTimersByTime(1500));
  act(() => showToast('Saved'));
  expect(screen.queryByText('Copied')).toBeNull();
  act(() => void jest.advanceTimersByTime(1500));
  expect(screen.getByText('Saved')).toBeTruthy();
  act(() => void jest.advanceTimersByTime(1500));
  expect(screen.queryByText('Saved')).toBeNull();
  jest.useRealTimers();
});
