import { render } from '@testing-library/react-native';
import { keyValueStorage } from '@core/platform/keyValueStorage';
import App from '../App';
import { start } from './start';

test('Android starts the app without a view for a push message: nothing begins before there is one', async () => {
  jest.useFakeTimers();
  const read = jest.spyOn(keyValueStorage, 'getItem');
  start();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(read).not.toHaveBeenCalled();
  render(<App />).unmount();
  expect(read).toHaveBeenCalled();
});
