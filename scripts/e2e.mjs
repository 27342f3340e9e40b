// `npm run e2e`: the browser checks. `npm run e2e e2e/pay.spec.ts` runs those of one file.
import {
  buildGallery,
  buildWeb,
  findChromium,
  installPackages,
  npx,
  say,
  ignoreRealServers,
} from './lib.mjs';

ignoreRealServers();
await installPackages();
const CHROMIUM = findChromium();
await buildWeb();
await buildGallery();
say('Browser checks');
await npx('playwright', ['test', ...process.argv.slice(2)], { CHROMIUM });
