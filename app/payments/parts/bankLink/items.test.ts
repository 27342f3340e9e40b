import { checkPlaidInfoChange, type PlaidItemType } from './items';

test.each([
  ['checking', '4821', false],
  ['savings', '4821', true],
  ['CHECKING', '1064', true],
])('an account of type %s that ends in %s is another one: %s', (type, lastFour, isOther) => {
  const item: PlaidItemType = {
    itemId: 'item-1',
    accountName: 'Everyday Checking',
    bankName: 'Harbor Bank',
    accountHolderName: 'Sam Okafor',
    type: 'CHECKING',
    lastFour: '4821',
  };
  expect(checkPlaidInfoChange(item, { ...item, type, lastFour })).toBe(isOther);
});
