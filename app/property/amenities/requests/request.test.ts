import { createRequest } from './request';

const start = new Date(2025, 2, 5, 14, 30);

test.each([
  [{ notes: '' }, {}],
  [
    { start, notes: 'A birthday' },
    { description: 'A birthday', start_date: '3/5/25', start_time: '2:30 pm' },
  ],
  [
    { end: start, notes: '' },
    { end_date: '3/5/25', end_time: '2:30 pm' },
  ],
])('what was filled in is sent, and nothing else: %j', (wish, request) => {
  expect(createRequest(wish)).toEqual(request);
});
