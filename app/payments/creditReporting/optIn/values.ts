import type { CreditReportingConfig, CreditReportingOptinInput } from '@core/api/types';
import { withoutAccents } from '../../parts/forms/personForms';

/** Days are kept as they are sent: "2024-03-01T00:00:00.000-06:00". */
export type OptInFormValues = {
  firstName: string;
  lastName: string;
  email: string;
  socialSecurityNumber: string;
  confirmSSN: string;
  birthDate: string;
  address: string;
  address2: string;
  city: string;
  /** Its short code. */
  state: string;
  postalCode: string;
  leaseMonthToMonth: boolean;
  leaseEndDate: string;
  levelCreditTerms: boolean;
};

const empty: OptInFormValues = {
  firstName: '',
  lastName: '',
  email: '',
  socialSecurityNumber: '',
  confirmSSN: '',
  birthDate: '',
  address: '',
  address2: '',
  city: '',
  state: '',
  postalCode: '',
  leaseMonthToMonth: false,
  leaseEndDate: '',
  levelCreditTerms: false,
};

export const getInitialValues = ({ defaultEmail = '' }: CreditReportingConfig): OptInFormValues => ({
  ...empty,
  email: defaultEmail,
});

type Details = NonNullable<CreditReportingConfig['creditReportingDetails']>;

/** Prefilled with what the service has stored: never the birth date or the social security number. */
export function getEditValues({ address: home = {}, ...details }: Details): OptInFormValues {
  return {
    ...empty,
    firstName: details.firstName ?? '',
    lastName: details.lastName ?? '',
    address: [home.address, home.address2].filter(Boolean).join(' '),
    city: home.city ?? '',
    state: home.state ?? '',
    postalCode: home.postalCode ?? '',
    leaseMonthToMonth: details.leaseMonthToMonth ?? false,
    leaseEndDate: details.leaseEndDate ?? '',
  };
}

/** Names are sent without accents, other texts as they were typed. */
export function getInput(values: OptInFormValues, isLevelCredit = false): CreditReportingOptinInput {
  const { firstName, lastName, address, city, state, postalCode, birthDate } = values;
  const lease = values.leaseMonthToMonth
    ? { leaseMonthToMonth: true }
    : { leaseEndDate: values.leaseEndDate };
  return {
    firstName: withoutAccents(firstName),
    lastName: withoutAccents(lastName),
    ssn: values.socialSecurityNumber,
    address,
    city,
    state,
    postalCode,
    birthDate,
    ...lease,
    ...(isLevelCredit && { email: values.email, address2: values.address2 }),
  };
}

/** The form can be submitted once every required field is filled. */
export function isButtonDisabled(values: OptInFormValues, isLevelCredit = false): boolean {
  const { firstName, lastName, socialSecurityNumber, confirmSSN, address, city, state, postalCode } = values;
  return ![
    firstName,
    lastName,
    socialSecurityNumber,
    confirmSSN,
    address,
    city,
    state,
    postalCode,
    values.birthDate,
    values.leaseMonthToMonth || values.leaseEndDate,
    !isLevelCredit || values.levelCreditTerms,
  ].every(Boolean);
}
