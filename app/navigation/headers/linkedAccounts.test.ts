import { getLinkedAccountsData } from './linkedAccounts';

test('offers every account but the one in use, whose id may come as a text', () => {
  const accounts = [
    { user_id: 103, property_name: 'Larkspur Commons', unit_name: '1C' },
    { user_id: '104', property_name: 'Harbor Row' },
  ];
  const harbor = { userId: '104', propertyName: 'Harbor Row', unitName: '' };
  expect(getLinkedAccountsData(accounts, '103')).toEqual([harbor]);
  expect(getLinkedAccountsData(accounts, 104)).toEqual([
    { userId: 103, propertyName: 'Larkspur Commons', unitName: '1C' },
  ]);
});
