import { DateTime } from 'luxon';
import type { AnyObjectSchema } from 'yup';
import { getFirstError, schemaResolver } from '@/components/form/schemaResolver';
import {
  bankAccountSchema,
  createCardForm,
  creditCardSchema,
  emptyBankForm,
  toBankAccountInput,
  toPaymentCardInput,
} from './methodForms';
import {
  accountHolderNameSchema,
  getOptInSchema,
  purchaseLookBackSchema,
  residentAddressSchema,
  withoutAccents,
} from './personForms';

/** The first message that the resident would see. */
async function judge(schema: AnyObjectSchema, values: object) {
  const options = { fields: {}, shouldUseNativeValidation: false };
  return getFirstError((await schemaResolver(schema)(values, undefined, options)).errors);
}

const bank = {
  ...emptyBankForm,
  name: 'Jo Smith',
  bankName: 'Harbor Bank',
  routingNumber: '021000021',
  accountNumber: '00123',
  confirmAccountNumber: '123',
};
const card = {
  ...createCardForm({}),
  name: 'Jo Ann Smith',
  cardNumber: '4242424242424242',
  expirationDate: '12/27',
  ccv: '123',
  address: '1 Main St',
  city: 'Austin',
  state: 'Texas',
  zipCode: '78701',
};
const optIn = {
  firstName: ' Ann ',
  lastName: "O'Neil",
  address: '1 Main St',
  city: 'Austin',
  state: 'TX',
  postalCode: '78701',
  socialSecurityNumber: '123456789',
  confirmSSN: '123456789',
  leaseMonthToMonth: true,
  birthDate: '1990-02-03',
};
const levelCredit = { ...optIn, email: 'ann@example.test', levelCreditTerms: true };
const lookBack = {
  nameOnCard: 'Ann Smith',
  cardNumber: '4242424242424',
  expiration: '01/25',
  cvv: '123',
  addressLine1: '1 Main St',
  city: 'Austin',
  state: 'TX',
  zip: '78701-1234',
};
const address = {
  address: '1 Main St',
  city: 'Austin',
  state: 'TX',
  postalCode: '78701',
  email: 'a@example.test',
};
const birthday = (days: number) => DateTime.now().minus({ years: 18 }).plus({ days }).toISODate();
const holder = (first: string, last: string) => ({
  accountHolderFirstName: first,
  accountHolderLastName: last,
});

test.each<[string, AnyObjectSchema, object, object, string | undefined]>([
  ['a bank account', bankAccountSchema, bank, {}, undefined],
  ['another number', bankAccountSchema, bank, { confirmAccountNumber: '124' }, "Account numbers don't match"],
  [
    'numbers that differ in their 17th digit',
    bankAccountSchema,
    bank,
    { accountNumber: '12345678901234567', confirmAccountNumber: '12345678901234568' },
    "Account numbers don't match",
  ],
  ['an empty form', bankAccountSchema, emptyBankForm, {}, 'Name on account is required'],
  [
    'letters in a number',
    bankAccountSchema,
    bank,
    { routingNumber: '02a' },
    'Routing Number must be a number',
  ],

  ['a card', creditCardSchema, card, {}, undefined],
  ['half a date', creditCardSchema, card, { expirationDate: '1' }, 'Expiration Year is required'],
  ['no date', creditCardSchema, card, { expirationDate: '' }, 'Expiration Date is required'],
  ['no state', creditCardSchema, card, { state: '' }, 'State is required'],
  ['no state in Canada', creditCardSchema, card, { country: 'CA', state: '', zipCode: '' }, undefined],

  ['an opt-in', getOptInSchema(), optIn, {}, undefined],
  [
    'a letter for a name',
    getOptInSchema(),
    optIn,
    { firstName: 'A' },
    'First Name must be at least 2 characters long',
  ],
  ['an accent in a name', getOptInSchema(), optIn, { firstName: 'José' }, undefined],
  [
    'a digit in a name',
    getOptInSchema(),
    optIn,
    { firstName: 'Ab3' },
    'First Name can only contain letters, spaces, hyphens and apostrophes',
  ],
  [
    'zeros for an SSN',
    getOptInSchema(),
    optIn,
    { socialSecurityNumber: '000000000' },
    'SSN must be 9 digits',
  ],
  ['another SSN', getOptInSchema(), optIn, { confirmSSN: '123456780' }, 'SSN must match'],
  ['no second SSN', getOptInSchema(), optIn, { confirmSSN: '' }, 'Confirm SSN is required'],
  ['an 18th birthday', getOptInSchema(), optIn, { birthDate: birthday(0) }, undefined],
  [
    'the day before it',
    getOptInSchema(),
    optIn,
    { birthDate: birthday(1) },
    'You must be at least 18 years old',
  ],
  ['no end of a lease', getOptInSchema({ isMonthToMonth: false }), optIn, {}, 'Lease End Date is required'],
  ['an opt-in to LevelCredit', getOptInSchema({ isLevelCredit: true }), levelCredit, {}, undefined],
  [
    'no consent',
    getOptInSchema({ isLevelCredit: true }),
    levelCredit,
    { levelCreditTerms: false },
    "You must agree to LevelCredit's Terms",
  ],

  [
    'two faults, of which the first one in the form counts',
    getOptInSchema({ isLevelCredit: true }),
    levelCredit,
    { postalCode: '7', confirmSSN: '123456780' },
    'SSN must match',
  ],

  ['a purchase', purchaseLookBackSchema, lookBack, {}, undefined],
  [
    'a card of 0',
    purchaseLookBackSchema,
    lookBack,
    { cardNumber: '0242424242424' },
    'Card Number is invalid',
  ],
  ['20 digits', purchaseLookBackSchema, lookBack, { cardNumber: '4'.repeat(20) }, 'Card Number is invalid'],
  ['a 13th month', purchaseLookBackSchema, lookBack, { expiration: '13/25' }, 'Expiration Date is Invalid'],

  ['an account holder', accountHolderNameSchema, holder('Mary-Ann ', "O'Neil"), {}, undefined],
  ['60 letters', accountHolderNameSchema, holder('a'.repeat(30), 'b'.repeat(29)), {}, undefined],
  [
    '61 letters',
    accountHolderNameSchema,
    holder('a'.repeat(30), 'b'.repeat(30)),
    {},
    'Full Name must not be longer than 60 characters',
  ],
  ['accents', accountHolderNameSchema, holder('José', 'Müller'), {}, undefined],
  [
    'two hyphens',
    accountHolderNameSchema,
    holder('Jean-Luc-Paul', 'Roy'),
    {},
    'First Name must not contain special characters or numbers',
  ],

  ['an address', residentAddressSchema, address, {}, undefined],
  ['a short ZIP code', residentAddressSchema, address, { postalCode: '7870' }, 'Invalid Zip code'],
])('%s', async (_case, schema, values, change, message) => {
  expect(await judge(schema, { ...values, ...change })).toBe(message);
});

test('sends names as banks print them', () => {
  const names = ['José Muñoz', "Zoë O'Neil", 'Łukasz Đặng', 'Søren Strauß', 'Işık Sæther'];
  const printed = ['Jose Munoz', "Zoe O'Neil", 'Lukasz Dang', 'Soren Strauss', 'Isik Saether'];
  expect(names.map(withoutAccents)).toEqual(printed);
});

test('sends a card with its holder and billing address', () => {
  expect(toPaymentCardInput(card)).toMatchObject({
    firstName: 'Jo',
    lastName: 'Ann Smith',
    expirationMonth: '12',
    expirationYear: '27',
    state: 'Texas',
    postalCode: '78701',
    verificationCode: '123',
  });
  expect(toPaymentCardInput({ ...card, name: 'Cher' })).toMatchObject({ firstName: 'Cher', lastName: '' });
  expect(toPaymentCardInput({ ...card, country: 'CA' })).toMatchObject({ state: '', postalCode: '' });
});

test('sends a bank account without the repeated account number', () => {
  const { name, confirmAccountNumber, ...fields } = bank;
  expect(toBankAccountInput(bank)).toEqual({ ...fields, accountHolderName: name, currencyCode: 'USD' });
});
