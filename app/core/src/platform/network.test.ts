import { DeviceEventEmitter, NativeModules } from 'react-native';

jest.mock('@react-native-community/netinfo', () => jest.requireActual('@react-native-community/netinfo'));

jest.useFakeTimers();

const wifi = { type: 'wifi', isConnected: true, details: null };
const none = { type: 'none', isConnected: false, details: null };

test('a phone that is back is never told to be offline once more', async () => {
  Object.assign(NativeModules.RNCNetInfo, { getCurrentState: async () => wifi });
  const { watchConnection } = await import('./network');
  const told: boolean[] = [];
  const stop = watchConnection((isConnected) => told.push(isConnected));
  await Promise.resolve();
  for (const state of [none, wifi]) DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state);
  stop();
  expect(told.slice(told.indexOf(false))).toEqual([false, true]);
});
