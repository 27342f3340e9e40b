import type { onTyping as phone } from './typing';

/** A browser doesn't tell of its keyboard, which comes with the focus of a text field. */
export const onTyping: typeof phone = (listener) => {
  const hear = ({ target }: FocusEvent) =>
    target instanceof Element && target.matches(':read-write') && listener();
  document.addEventListener('focusin', hear);
  return () => document.removeEventListener('focusin', hear);
};
