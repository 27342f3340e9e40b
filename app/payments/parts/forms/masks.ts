/** Kinds of masked input. */
export const maskTypes = { CREDIT_CARD: 'credit-card', CUSTOM: 'custom' } as const;

/** Masks for `maskTypes.CUSTOM`, in which a 9 stands for a digit. */
export const maskSettings = {
  expirationDate: '99/99',
  monthAndYear: '99/9999',
  phoneNumber: '(999) 999-9999',
} as const;
