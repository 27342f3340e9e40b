let made = 0;

export const id = {
  /** Short, and never twice in one run: the count stands at its end. */
  generateId: (): string => `${Math.random().toString(36).slice(2, 8)}-${(made++).toString(36)}`,
};
