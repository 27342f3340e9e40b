import { sizeOfStart, startBound } from '../../scripts/webBundle.mjs';
import type { Figure } from '../figure';

export const startScript: Figure = {
  name: 'The start script, in kB',
  bound: startBound,
  measure: async () => ({
    value: sizeOfStart('build/web'),
    text: 'everything that loads before the first screen',
  }),
};
