let made = 0;

export const id = {
  /** Returns a short id. It ends in a counter, so it is unique until the app is started again. */
  generateId: (): string => `${Math.random().toString(36).slice(2, 8)}-${(made++).toString(36)}`,
};
