import type { PaymentResident } from '@core/api/types';

/** The Flexible Rent partner requires these fields. */
export const getHasValidAddress = ({ contactEmail, homeAddress }: PaymentResident): boolean =>
  !!(contactEmail && homeAddress?.address && homeAddress.state);

/** The initial values of the address form. */
export const getInitialValues = ({ contactEmail, homeAddress }: PaymentResident) => ({
  address: homeAddress?.address ?? '',
  address2: homeAddress?.address2 ?? '',
  city: homeAddress?.city ?? '',
  /** Its short code. */
  state: homeAddress?.state ?? '',
  postalCode: homeAddress?.postalCode ?? '',
  email: contactEmail ?? '',
});
export type AddressValues = ReturnType<typeof getInitialValues>;
