import type { PaymentResident } from '@core/api/types';

/** Enough for the Flexible Rent partner. */
export const getHasValidAddress = ({ contactEmail, homeAddress }: PaymentResident): boolean =>
  !!(contactEmail && homeAddress?.address && homeAddress.state);

/** What the form of the address begins with. */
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
