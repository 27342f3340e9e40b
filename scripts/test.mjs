// `npm test`: types, lint, tests and the browser checks, each stopping the run when it fails.
import { findChromium, installPackages, npx, say, ignoreRealServers } from './lib.mjs';

ignoreRealServers();
await installPackages();
findChromium(); // a missing one is told now, not after all tests

say('Types and lint');
await npx('tsc', ['--noEmit']);
await npx('eslint', ['.', '--max-warnings', '0']);
await npx('prettier', ['--check', '--log-level', 'warn', '.']);

say('Tests');
await npx('jest', []);

await import('./e2e.mjs');
