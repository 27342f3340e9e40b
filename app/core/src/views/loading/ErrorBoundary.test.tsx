import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary, redrawFailedViewsOn } from './ErrorBoundary';

jest.mock('../../services/sentry', () => ({ sentry: { captureException: jest.fn() } }));

test('a failed view is drawn again when data have changed, and less and less often while it goes on failing', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let change = () => {};
  redrawFailedViewsOn((listener) => {
    change = listener;
    return () => undefined;
  });
  let name: string | undefined;
  const draw = jest.fn(() => <Text>{name!.trim()}</Text>);
  const View = () => draw();
  await render(
    <ErrorBoundary failed={() => <Text>Failed</Text>}>
      <View />
    </ErrorBoundary>,
  );
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(1000 * seconds));
  expect(screen.getByText('Failed')).toBeTruthy();

  change();
  await pass(1);
  expect(screen.getByText('Failed')).toBeTruthy();
  name = 'Ada';
  await pass(10);
  expect(screen.getByText('Failed')).toBeTruthy(); // nothing has changed since
  change();
  await pass(1);
  expect(screen.getByText('Failed')).toBeTruthy();
  await pass(1);
  expect(screen.getByText('Ada')).toBeTruthy();
  jest.useRealTimers();
});
