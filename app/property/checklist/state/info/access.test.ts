import { getChecklistAccess } from './access';

test.each([
  ['yardi', 't0012', 'own'],
  ['yardi', 'r0012', 'shared'],
  ['yardi', 'T0012', 'none'],
  ['yardi', undefined, 'none'],
  ['domivo', undefined, 'own'],
  ['Yardi', undefined, 'own'],
  [undefined, undefined, 'own'],
])('in a property with "%s", account "%s": %s', (pms, accountNumber, access) => {
  expect(getChecklistAccess(pms, accountNumber)).toBe(access);
});
