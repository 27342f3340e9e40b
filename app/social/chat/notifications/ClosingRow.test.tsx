import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { ClosingRow } from './ClosingRow';

const row = (isOpen: boolean) => (
  <ClosingRow isOpen={isOpen}>
    <Text>Water off tomorrow</Text>
  </ClosingRow>
);

test('a removed row is gone once it has closed, and comes back when the removal was refused', async () => {
  jest.useFakeTimers();
  const { rerender } = await render(row(true));
  await rerender(row(false));
  expect(screen.getByText('Water off tomorrow')).toBeTruthy();
  await act(async () => void jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Water off tomorrow')).toBeNull();
  await rerender(row(true));
  await act(async () => void jest.advanceTimersByTime(1000));
  expect(screen.getByText('Water off tomorrow')).toBeTruthy();
  jest.useRealTimers();
});
