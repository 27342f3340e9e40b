// `npm run bench`: how fast the app is, compared in the same run with an empty app made with the same tools.
import { buildWeb, bundleBench, findChromium, installPackages, npx, ignoreRealServers } from './lib.mjs';

ignoreRealServers();
await installPackages();
const CHROMIUM = findChromium();
await buildWeb();
for (const project of ['empty', 'pages']) await bundleBench(project);
await npx('tsx', ['bench/run.ts', ...process.argv.slice(2)], { CHROMIUM });
