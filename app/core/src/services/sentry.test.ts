import { startErrorReports, watchCrashes } from '../platform/errorReports';
import { sentry } from './sentry';

jest.mock('../platform/errorReports');
jest.useFakeTimers();

test('reports wait for the library, in order, and only a failure hurries it', async () => {
  const told: unknown[][] = [];
  const tell =
    (call: string) =>
    (...values: unknown[]) =>
      void told.push([call, ...values]);
  const start = jest.mocked(startErrorReports).mockResolvedValue({
    setUser: tell('user'),
    setExtras: tell('extras'),
    addBreadcrumb: tell('breadcrumb'),
    addEventProcessor: tell('processor'),
    capture: tell('capture'),
    flush: async () => tell('flush')(),
  });
  const failure = new Error('no unit');

  sentry.captureException(failure);
  expect(sentry.isConfigured()).toBe(false);

  sentry.configure({ iosDsn: 'ios', androidDsn: 'android', environment: 'test' });
  sentry.setExtras({ unit: null });
  expect(start).not.toHaveBeenCalled();

  sentry.captureException(failure, { url: '/units/1' });
  await Promise.resolve();
  expect(start).toHaveBeenCalledWith('ios', 'test');
  expect(told).toEqual([
    ['extras', { unit: 'null' }],
    ['capture', failure, { url: '/units/1' }, 'info'],
  ]);

  const [reportCrash] = jest.mocked(watchCrashes).mock.calls[0] ?? [];
  await reportCrash?.(failure);
  expect(told.slice(2)).toEqual([['capture', failure, {}, 'error'], ['flush']]);
});
