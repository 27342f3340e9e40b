import { isUncertain } from '@core/api';
import { modalAction } from '@/store/modal/actions';

export const showRequestSent = (amenityName = 'the amenity') =>
  modalAction.showModal(
    {
      main: 'Success!',
      sub: `Thanks for submitting a request to reserve ${amenityName}.\n\nSomeone from your property management team will be in touch shortly to confirm your reservation!`,
    },
    { autoHide: true, delay: 3000 },
  );

/** After a lost answer the app can't look up whether the office has the request. */
export const explainRequest = (explain: (error: unknown) => string) => (error: unknown) =>
  isUncertain(error) ? `${explain(error)}\n\nIt may have arrived all the same.` : explain(error);
