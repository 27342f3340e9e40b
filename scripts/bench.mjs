// `npm run bench`: how quick the app is, beside an empty app made with the same tools and within the same run.
import { buildWeb, bundleBench, findChromium, installPackages, npx } from './lib.mjs';

await installPackages();
const CHROMIUM = findChromium();
await buildWeb();
for (const project of ['empty', 'pages']) await bundleBench(project);
await npx('tsx', ['bench/run.ts', ...process.argv.slice(2)], { CHROMIUM });
