import type { readFrom as phone } from './screenReader';

export const readFrom: typeof phone = (view) => {
  const element = view as unknown as HTMLElement;
  element.tabIndex = -1;
  element.focus({ preventScroll: true }); // scrolling would disturb the page, which is still sliding in
};
