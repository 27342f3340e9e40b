import type { Browser } from '@playwright/test';

/** What the figures are measured with: a browser, and the addresses of local services that serve one build each. */
export type Bench = {
  browser: Browser;
  /** The app as residents get it. */
  app: string;
  /** An app that shows a single text, built with the same tools. */
  empty: string;
  /** `bench/pages`: single views and the store, with as much in them as a busy home has. */
  pages: string;
};

export type Figure = {
  name: string;
  /** The bench fails if the value is higher. */
  bound: number;
  measure: (bench: Bench) => Promise<{ value: number; text?: string }>;
};
