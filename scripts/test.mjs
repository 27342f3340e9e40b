// `npm test`: types, lint, tests and the browser checks, each stopping the run when it fails.
import { buildGallery, buildWeb, findChromium, installPackages, npx, say } from './lib.mjs';

await installPackages();
const CHROMIUM = findChromium();

say('Types and lint');
await npx('tsc', ['--noEmit']);
await npx('eslint', ['.', '--max-warnings', '0']);
await npx('prettier', ['--check', '--log-level', 'warn', '.']);

say('Tests');
await npx('jest', []);

await buildWeb();
await buildGallery();
say('Browser checks');
await npx('playwright', ['test'], { CHROMIUM });
