import { modalAction } from '@/store/modal/actions';

export const showRequestSent = (amenityName = 'the amenity') =>
  modalAction.showModal(
    {
      main: 'Success!',
      sub: `Thanks for submitting a request to reserve ${amenityName}.\n\nSomeone from your property management team will be in touch shortly to confirm your reservation!`,
    },
    { autoHide: true, delay: 3000 },
  );
