import { Linking } from 'react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { browser } from './browser';
import { communications } from './communications';

jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn().mockResolvedValue({}) }));
const openInApp = jest.mocked(openBrowserAsync);
const openElsewhere = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['https://example.test/a?b=c', true, true],
  ['HTTP://example.test', true, true],
  ['tel:5550100', false, true],
  ['mailto:help@example.test', false, true],
  ['javascript:alert(1)', false, false],
  ['file:///etc/hosts', false, false],
  ['intent://scan#Intent;end', false, false],
  ['example.test', false, false],
  ['/residents', false, false],
  ['', false, false],
  [undefined, false, false],
])('%j opens in the app: %j, in another one: %j', (url, inApp, elsewhere) => {
  browser.open(url);
  expect(openInApp).toHaveBeenCalledTimes(inApp ? 1 : 0);
  jest.advanceTimersByTime(1000);
  browser.open(url, false);
  expect(openElsewhere).toHaveBeenCalledTimes(elsewhere ? 1 : 0);
});

test('a double tap opens a page once', () => {
  browser.open('https://example.test/offer');
  browser.open('https://example.test/offer');
  expect(openInApp).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  browser.open('https://example.test/offer');
  expect(openInApp).toHaveBeenCalledTimes(2);
});

test('a call keeps nothing but the number', () => {
  communications.phoneCall('+1 (555) 010-0123');
  expect(openElsewhere).toHaveBeenCalledWith('tel:+15550100123');
});
