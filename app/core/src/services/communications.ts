import { browser } from './browser';

export const communications = {
  /** The phone asks for confirmation before it calls. */
  phoneCall: (number: string): void => browser.open(`tel:${number.replace(/[^\d+]/g, '')}`, false),
};
