import { getInitialValues, getInputValues } from './values';

test.each([
  ['08/27', '2027-08-01 00:00:00'],
  ['12/68', '2068-12-01 00:00:00'],
  ['01/69', '1969-01-01 00:00:00'],
])('a card that expires %s', (expiration, sent) =>
  expect(getInputValues({ ...getInitialValues(), expiration }).expiration).toBe(sent),
);
