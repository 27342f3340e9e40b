// `npm start`: the app in the browser with the local services beside it.
import { buildWeb, installPackages, npx, takePort } from './lib.mjs';

const PORT = await takePort('npm start');
await installPackages();
await buildWeb();
await npx('tsx', ['services/main.ts'], { PORT });
