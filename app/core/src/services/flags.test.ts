import { loadFlags, type FlagUser } from '../platform/flagService';
import { getFlag } from './flags';

jest.mock('../platform/flagService');
const load = jest.mocked(loadFlags);

const resident = (key: number): FlagUser => ({ key, email: '', custom: {} });

test('readers share one preparation, a failure is tried again, and another resident has their own flags', async () => {
  load.mockRejectedValueOnce(new Error('offline'));
  const first = [1, 2].map(() => getFlag(resident(1), 'layout', 'A'));
  expect(await Promise.allSettled(first)).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  expect(load).toHaveBeenCalledTimes(1);

  load.mockImplementation(async (user) => () => ('key' in user && user.key === 1 ? 'C' : 'B'));
  expect(await getFlag(resident(1), 'layout', 'A')).toBe('C');
  expect(await getFlag(resident(1), 'layout', 'A')).toBe('C');
  expect(load).toHaveBeenCalledTimes(2);
  expect(await getFlag(resident(2), 'layout', 'A')).toBe('B');
});
