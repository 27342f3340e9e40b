import { DateTime } from 'luxon';
import { boolean, object, ref, string } from 'yup';
import { toDateTime } from '@core/utils/time';

// The schemas of all forms that ask for personal details: credit reporting, look-back, bank link and Flexible Rent.

const zip = /^\d{5}(-\d{4})?$/;
const personName = /^[\p{Script=Latin}\p{M}\s'-]*$/u; // "José" too

/** The first failing rule provides the message, so "required" comes before the others. */
const text = (name: string) => string().trim().required(`${name} is required`);
const pattern = (message: string) => ({ message, excludeEmptyString: true });
const atLeast = (name: string, length: number) =>
  text(name).test(
    'length',
    `${name} must be at least ${length} characters long`,
    (value) => !value || value.length >= length,
  );
const zipCode = (name = 'Zip code') => text(name).matches(zip, pattern('Invalid Zip code'));

const nameOfPerson = (name: string) =>
  atLeast(name, 2).matches(
    personName,
    pattern(`${name} can only contain letters, spaces, hyphens and apostrophes`),
  );

const isAdult = (birthDate?: string) =>
  !birthDate || toDateTime(birthDate) <= DateTime.now().minus({ years: 18 });

type OptIn = {
  /** LevelCredit's form also asks for an email address and consent to its terms. */
  isLevelCredit?: boolean;
  isMonthToMonth?: boolean;
};

// The fields in the order of each form: the message names the first error, and the same field gets the focus.
const levelCreditFields = [
  'firstName',
  'lastName',
  'birthDate',
  'email',
  'socialSecurityNumber',
  'confirmSSN',
  'leaseMonthToMonth',
  'leaseEndDate',
  'address',
  'postalCode',
  'city',
  'state',
  'levelCreditTerms',
] as const;
const propertyFields = [
  'firstName',
  'lastName',
  'socialSecurityNumber',
  'confirmSSN',
  'birthDate',
  'address',
  'city',
  'state',
  'postalCode',
  'leaseMonthToMonth',
  'leaseEndDate',
] as const;

/** Days are texts: "2024-03-01". */
export function getOptInSchema({ isLevelCredit = false, isMonthToMonth = true }: OptIn = {}) {
  const consent = "You must agree to LevelCredit's Terms";
  const schema = object({
    firstName: nameOfPerson('First Name'),
    lastName: nameOfPerson('Last Name'),
    address: atLeast('Address', 2),
    city: atLeast('City', 2),
    state: text('State'),
    postalCode: zipCode(),
    socialSecurityNumber: text('SSN').matches(/^(?!0{9})\d{9}$/, pattern('SSN must be 9 digits')),
    confirmSSN: text('Confirm SSN').oneOf([ref('socialSecurityNumber'), ''], 'SSN must match'),
    leaseMonthToMonth: boolean().required('Lease Month To Month is required'),
    birthDate: text('Birth Date').test('adult', 'You must be at least 18 years old', isAdult),
    leaseEndDate: isMonthToMonth ? string() : text('Lease End Date'),
    email: text('Email').email(),
    levelCreditTerms: boolean().required(consent).oneOf([true], consent),
  });
  return isLevelCredit ? schema.pick([...levelCreditFields]) : schema.pick([...propertyFields]);
}

export const purchaseLookBackSchema = object({
  nameOnCard: text('Name on card').min(3, 'Name must be at least 3 characters'),
  cardNumber: text('Card number').matches(/^(?!0)\d{13,19}$/, pattern('Card Number is invalid')),
  expiration: string()
    .required('Expiration Date is required')
    .matches(/^(0[1-9]|1[0-2])\/\d{2}$/, pattern('Expiration Date is Invalid')),
  cvv: text('CVV').matches(/^\d{3,4}$/, pattern('CVV is invalid')),
  addressLine1: text('Address').min(3, 'Address must be at least 3 characters'),
  city: text('City'),
  state: text('State'),
  zip: zipCode(),
});

/** Letters that Unicode doesn't take apart into a plain one and its accent. */
const plain: Record<string, string> = {
  ł: 'l',
  Ł: 'L',
  đ: 'd',
  Đ: 'D',
  ð: 'd',
  Ð: 'D',
  ø: 'o',
  Ø: 'O',
  ı: 'i',
  ß: 'ss',
  æ: 'ae',
  Æ: 'Ae',
  œ: 'oe',
  Œ: 'Oe',
  þ: 'th',
  Þ: 'Th',
};

/** Banks and credit bureaus write "José Łoś" as "Jose Los". */
export const withoutAccents = (name: string) =>
  name
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/[^a-z]/gi, (sign) => plain[sign] ?? sign);

/** One word, at most with a hyphen or an apostrophe: banks accept nothing else. */
const printedName = (name: string) =>
  text(`${name} on account`).test(
    'printed',
    `${name} must not contain special characters or numbers`,
    (typed) => !typed || /^[a-z]*[-']?[a-z]+$/i.test(withoutAccents(typed)),
  );

export const accountHolderNameSchema = object({
  accountHolderFirstName: printedName('First Name'),
  accountHolderLastName: printedName('Last Name').test(
    'length',
    'Full Name must not be longer than 60 characters',
    (lastName, { parent }) => `${parent.accountHolderFirstName} ${lastName}`.length <= 60,
  ),
});

export const residentAddressSchema = object({
  address: text('Address'),
  city: text('City'),
  state: text('State'),
  postalCode: zipCode('Zip Code'),
  email: text('Email').email('Invalid email'),
});
