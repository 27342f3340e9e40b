import type { Browser } from '@playwright/test';

/** What a figure is measured with. The addresses are those of local services with a build each. */
export type Bench = {
  browser: Browser;
  /** The app as residents get it. */
  app: string;
  /** An app of one text, made with the same tools. */
  empty: string;
  /** `bench/pages`: single views and the store, with as much in them as a busy home has. */
  pages: string;
};

export type Figure = {
  name: string;
  /** Above it the bench fails. */
  bound: number;
  measure: (bench: Bench) => Promise<{ value: number; text?: string }>;
};
