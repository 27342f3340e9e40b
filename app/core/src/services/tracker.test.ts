import { tracker } from './tracker';

const service = (name: string) => ({ name, module: { logEvent: jest.fn(), logScreen: jest.fn() } });

test('every enabled service gets the event with safe parameters, whatever happens to the others', () => {
  const broken = service('broken');
  const working = service('working');
  broken.module.logEvent.mockImplementation(() => {
    throw new Error('name refused');
  });
  tracker.logEvent('BEFORE');
  tracker.configure([broken, working]);
  tracker.logEvent('PAID', { amount: 5, memo: null });
  tracker.logEvent('OPENED');
  expect(working.module.logEvent.mock.calls).toEqual([
    ['PAID', { amount: 5, memo: 'null' }],
    ['OPENED', undefined],
  ]);
});
