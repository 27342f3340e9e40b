import { tracker } from './tracker';

const service = (name: string) => ({ name, module: { logEvent: jest.fn(), logScreen: jest.fn() } });

test('every enabled service gets the event with safe parameters, whatever happens to the others', () => {
  const broken = service('broken');
  const working = service('working');
  broken.module.logEvent.mockImplementation(() => {
    throw new Error('name refused');
  });
  tracker.logEvent('SMART_TAB_CLICKED');
  tracker.configure([broken, working]);
  tracker.logEvent('WORK_ORDER_SUBMIT', { amount: 5, memo: null });
  tracker.logEvent('CHAT_TAB_CLICKED');
  expect(working.module.logEvent.mock.calls).toEqual([
    ['WORK_ORDER_SUBMIT', { amount: 5, memo: 'null' }],
    ['CHAT_TAB_CLICKED', undefined],
  ]);
});
