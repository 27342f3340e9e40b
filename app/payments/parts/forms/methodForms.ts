import type { BankAccountInput, PaymentCardInput, PaymentOptionFlags } from '@core/api/types';
import { object, string } from 'yup';

// The forms for new payment methods. Their values are sent to the service and stored nowhere.

export type BankFormValues = {
  name: string;
  bankName: string;
  type: 'CHECKING' | 'SAVINGS';
  routingNumber: string;
  accountNumber: string;
  confirmAccountNumber: string;
  /** The numbers were read from the picture of a check. */
  isCheckCapture: boolean;
  checkImage: string;
};

export type CardFormValues = {
  name: string;
  cardNumber: string;
  /** "12/27" */
  expirationDate: string;
  ccv: string;
  address: string;
  city: string;
  /** The state's name. Only addresses in the United States have a state and a ZIP code. */
  state: string;
  /** The two-letter code. */
  country: string;
  zipCode: string;
  isDebitCard: boolean;
};

export const emptyBankForm: BankFormValues = {
  name: '',
  bankName: '',
  type: 'CHECKING',
  routingNumber: '',
  accountNumber: '',
  confirmAccountNumber: '',
  isCheckCapture: false,
  checkImage: '',
};

export const createCardForm = ({ debit = false }: PaymentOptionFlags): CardFormValues => ({
  name: '',
  cardNumber: '',
  expirationDate: '',
  ccv: '',
  address: '',
  city: '',
  state: '',
  country: 'US',
  zipCode: '',
  isDebitCard: debit,
});

const digits = (name: string) =>
  string()
    .matches(/^\d+$/, { message: `${name} must be a number`, excludeEmptyString: true })
    .required(`${name} is required`);

/** Account numbers are too long to be compared as numbers. Leading zeros don't matter. */
const withoutZeros = (digits = '') => digits.replace(/^0+/, '');

export const bankAccountSchema = object({
  name: string().trim().required('Name on account is required'),
  bankName: string().trim().required('Bank name is required'),
  type: string().required('Account type is required'),
  routingNumber: digits('Routing Number'),
  accountNumber: digits('Account Number'),
  confirmAccountNumber: digits('Confirm Account Number').test(
    'same',
    "Account numbers don't match",
    (confirmed, { parent }) => !confirmed || withoutZeros(confirmed) === withoutZeros(parent.accountNumber),
  ),
});

const inUnitedStates = (message: string) =>
  string().when('country', { is: 'US', then: (schema) => schema.required(message) });

export const creditCardSchema = object({
  name: string().trim().required('Name on card is required'),
  cardNumber: digits('Card number'),
  expirationDate: string()
    .required('Expiration Date is required')
    .matches(/^\d+(\/|$)/, { message: 'Expiration Month must be a number', excludeEmptyString: true })
    .matches(/\/./, { message: 'Expiration Year is required', excludeEmptyString: true })
    .matches(/(^[^/]*\/?|\d)$/, { message: 'Expiration Year must be a number', excludeEmptyString: true }),
  ccv: digits('CVV'),
  address: string().trim().required('Address is required'),
  country: string().required('Country is required'),
  city: string().trim().required('City is required'),
  state: inUnitedStates('State is required'),
  zipCode: inUnitedStates('Zip code is required'),
});

export function toBankAccountInput({
  name,
  confirmAccountNumber,
  ...form
}: BankFormValues): BankAccountInput {
  return { ...form, accountHolderName: name, currencyCode: 'USD' };
}

export function toPaymentCardInput(form: CardFormValues): PaymentCardInput {
  const [firstName = '', ...otherNames] = form.name.trim().split(/\s+/);
  const [expirationMonth = '', expirationYear = ''] = form.expirationDate.split('/');
  const hasRegion = form.country === 'US';
  return {
    firstName,
    lastName: otherNames.join(' '),
    address: form.address,
    city: form.city,
    state: hasRegion ? form.state : '',
    postalCode: hasRegion ? form.zipCode : '',
    country: form.country,
    expirationMonth,
    expirationYear,
    cardNumber: form.cardNumber,
    verificationCode: form.ccv,
    isDebitCard: form.isDebitCard,
  };
}
