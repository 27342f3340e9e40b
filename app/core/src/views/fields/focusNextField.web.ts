import type { focusNextField as phone } from './focusNextField';

const isReachable = (field: HTMLElement) => field.checkVisibility() && !field.closest('[inert]');

export const focusNextField: typeof phone = (field) => {
  const fields = document.querySelectorAll<HTMLElement>(
    'input:enabled:read-write, textarea:enabled:read-write',
  );
  const all = Array.from(fields).filter(isReachable);
  const next = all[all.findIndex((other) => other === (field as unknown)) + 1];
  if (next) next.focus();
  else field.blur();
};
