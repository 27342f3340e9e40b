// `npm start`: the app in the browser with the local services beside it.
import { buildWeb, installPackages, npx } from './lib.mjs';

await installPackages();
await buildWeb();
await npx('tsx', ['services/main.ts']);
