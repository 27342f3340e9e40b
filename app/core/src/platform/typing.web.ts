import type { onTyping as phone } from './typing';

/** Browsers don't report their keyboard. It appears when a text field gets the focus. */
export const onTyping: typeof phone = (listener) => {
  const hear = ({ target }: FocusEvent) =>
    target instanceof Element && target.matches(':read-write') && listener();
  document.addEventListener('focusin', hear);
  return () => document.removeEventListener('focusin', hear);
};
