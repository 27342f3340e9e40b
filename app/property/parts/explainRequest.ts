import { isUncertain } from '@core/api';

/** After a lost answer the app can't look up whether the office has the request. */
export const explainRequest = (explain: (error: unknown) => string) => (error: unknown) =>
  isUncertain(error) ? `${explain(error)}\n\nIt may have arrived all the same.` : explain(error);
