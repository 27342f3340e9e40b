import type { PurchaseLookBackInput } from '@core/api/types';

export const getInitialValues = () => ({
  nameOnCard: '',
  cardNumber: '',
  /** "08/27" */
  expiration: '',
  cvv: '',
  addressLine1: '',
  addressLine2: '',
  zip: '',
  city: '',
  /** Its short code. */
  state: '',
});

export type PurchaseValues = ReturnType<typeof getInitialValues>;

/** The first day of the month: "2027-08-01 00:00:00". */
function toExpiration(entry: string): string {
  const [month, year] = entry.split('/');
  return `${Number(year) < 69 ? 20 : 19}${year}-${month}-01 00:00:00`;
}

/** Texts are sent as they were typed. */
export const getInputValues = (values: PurchaseValues): PurchaseLookBackInput => ({
  ...values,
  expiration: toExpiration(values.expiration),
  addressLine2: values.addressLine2 || null,
});
