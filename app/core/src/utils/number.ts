export const number = {
  /** Whatever converts to a number: "2.5" and an empty text do, an absent value doesn't. */
  isNumeric: (value: unknown): boolean => !Number.isNaN(Number(value)),
};
