import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { lazyView } from './lazyView';

test('shows that it loads only when that takes long, and tries again when the network is back', async () => {
  jest.useFakeTimers();
  const load = jest.fn(async () => ({ default: ({ name }: { name: string }) => <Text>Hello {name}</Text> }));
  load.mockRejectedValueOnce(new Error('offline'));
  const Greeting = lazyView(load, () => <Text>…</Text>);

  render(<Greeting name="Ada" />);
  expect(screen.toJSON()).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('…')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('Hello Ada')).toBeTruthy();

  render(<Greeting name="Bo" />);
  expect(screen.getByText('Hello Bo')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
