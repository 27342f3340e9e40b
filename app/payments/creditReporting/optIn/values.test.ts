import { getEditValues, getInitialValues, getInput, isButtonDisabled, type OptInFormValues } from './values';

const values: OptInFormValues = {
  ...getInitialValues({ defaultEmail: 'sam@example.test' }),
  firstName: ' Sam',
  lastName: 'García',
  socialSecurityNumber: '123456789',
  confirmSSN: '123456789',
  birthDate: '1990-04-05T00:00:00.000-05:00',
  address: '100 Congress Ave',
  city: 'Austin',
  state: 'TX',
  postalCode: '78701',
  leaseEndDate: '2027-08-31',
  levelCreditTerms: true,
};

const common = {
  firstName: ' Sam',
  lastName: 'Garcia',
  ssn: '123456789',
  address: '100 Congress Ave',
  city: 'Austin',
  state: 'TX',
  postalCode: '78701',
  birthDate: '1990-04-05T00:00:00.000-05:00',
};

test('sends either the lease’s end date or that it runs month to month', () => {
  expect(getInput(values)).toEqual({ ...common, leaseEndDate: '2027-08-31' });
  expect(getInput({ ...values, leaseMonthToMonth: true }, true)).toEqual({
    ...common,
    leaseMonthToMonth: true,
    email: 'sam@example.test',
    address2: '',
  });
});

test.each<[Partial<OptInFormValues>, older: boolean, levelCredit: boolean]>([
  [{}, false, false],
  [{ email: '', address2: '' }, false, false],
  [{ confirmSSN: '' }, true, true],
  [{ birthDate: '' }, true, true],
  [{ leaseEndDate: '' }, true, true],
  [{ leaseEndDate: '', leaseMonthToMonth: true }, false, false],
  [{ levelCreditTerms: false }, false, true],
])('%j', (change, older, levelCredit) => {
  expect(isButtonDisabled({ ...values, ...change })).toBe(older);
  expect(isButtonDisabled({ ...values, ...change }, true)).toBe(levelCredit);
});

test('details may be incomplete', () => {
  expect(getEditValues({})).toEqual(getInitialValues({}));
  const address = { address: '100 Congress Ave', address2: 'Apt 4', state: 'TX' };
  expect(getEditValues({ firstName: 'Sam', address, leaseMonthToMonth: true })).toMatchObject({
    firstName: 'Sam',
    address: '100 Congress Ave Apt 4',
    state: 'TX',
    leaseMonthToMonth: true,
    leaseEndDate: '',
  });
});
