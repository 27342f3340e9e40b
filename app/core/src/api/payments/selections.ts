// Parts that several queries have in common.

/** `money('unitAmount')` requests that amount. */
export const money = (...names: string[]) => names.map((name) => `${name} { currency amount }`).join(' ');

export const field = `key label ${money('money')} locked updatedDate`;

export const fees = (...names: string[]) =>
  names.map((name) => `${name} { ${money('regular', 'express')} }`).join(' ');
