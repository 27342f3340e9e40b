import { DeviceEventEmitter, NativeModules } from 'react-native';

jest.mock('@react-native-community/netinfo', () => jest.requireActual('@react-native-community/netinfo'));

jest.useFakeTimers();

const wifi = { type: 'wifi', isConnected: true, details: null };
const unknown = { type: 'unknown', isConnected: false, details: null };
const none = { type: 'none', isConnected: false, details: null };

test('a phone is told to be offline when it is, neither before it has looked nor once more when it is back', async () => {
  Object.assign(NativeModules.RNCNetInfo, { getCurrentState: async () => unknown });
  const { watchConnection } = await import('./network');
  const told: boolean[] = [];
  const stop = watchConnection((isConnected) => told.push(isConnected));
  await jest.advanceTimersByTimeAsync(0);
  for (const state of [none, wifi, unknown, { ...unknown, isInternetReachable: true }])
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state);
  stop();
  expect(told).toEqual([false, true, false, true]);
});
