import { errorMessage, errorText } from './messages';

test.each<[what: string, failure: unknown, message: string, text: string]>([
  ['an error', new Error('Network error'), 'Network error', 'Error: Network error'],
  [
    'a fault of the program',
    new TypeError('t.charAt is not a function'),
    'Something went wrong',
    'Error: Something went wrong',
  ],
  ['a text', 'The lock is jammed', 'The lock is jammed', 'The lock is jammed'],
  ['a record', { code: 7 }, 'Something went wrong', 'Something went wrong'],
  ['nothing', undefined, '', ''],
])('what residents read of %s', (_, failure, message, text) => {
  expect([errorMessage(failure), errorText(failure)]).toEqual([message, text]);
});
