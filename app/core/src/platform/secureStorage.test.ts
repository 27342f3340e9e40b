import * as SecureStore from 'expo-secure-store';
import { secureStorage } from './secureStorage';

test('long values come back whole and leave nothing behind', async () => {
  const long = 'Zoë 🏠 '.repeat(1000);
  await Promise.all([secureStorage.setItem('tokens', 'short'), secureStorage.setItem('tokens', long)]);
  expect(await secureStorage.getItem('tokens')).toBe(long);
  await secureStorage.setItem('tokens', '');
  expect(await secureStorage.getItem('tokens')).toBe('');
  await secureStorage.removeItem('tokens');
  expect(await secureStorage.getItem('tokens')).toBeNull();

  const written = jest
    .mocked(SecureStore.setItemAsync)
    .mock.calls.map(([key]) => SecureStore.getItemAsync(key));
  expect((await Promise.all(written)).every((value) => value === null)).toBe(true);
});

test('a writing that was cut short leaves the former value', async () => {
  await secureStorage.setItem('tokens', 'old'.repeat(1000));
  jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('phone locked'));
  await expect(secureStorage.setItem('tokens', 'new'.repeat(1000))).rejects.toThrow();
  expect(await secureStorage.getItem('tokens')).toBe('old'.repeat(1000));
});
