import type { ReactNode } from 'react';
import { lazyView } from '@core/views/loading/lazyView';
import type { getCountryOptions, getStateOptions } from './regions';

type Table = { getCountryOptions: typeof getCountryOptions; getStateOptions: typeof getStateOptions };
type Props = { children: (table: Table) => ReactNode };

const notYet: Table = {
  getCountryOptions: () => [{ name: 'United States', value: 'US' }],
  getStateOptions: () => [],
};

/** Provides countries and states. Their table is large, so it is loaded with the first form that needs it. */
export const RegionTable = lazyView<Props>(
  async () => {
    const table = await import('./regions');
    return { default: ({ children }) => children(table) };
  },
  { standIn: ({ children }) => children(notYet) },
);
