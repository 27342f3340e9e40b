// `npm run dev`: the same with live reload. Metro serves the app, the local services stand on PORT as ever.
import { installPackages, npx } from './lib.mjs';

const port = process.env.PORT || '4000';
await installPackages();
await Promise.all([
  npx('tsx', ['services/main.ts'], { PORT: port, LIVE: '1' }),
  npx('expo', ['start', '--web'], {
    EXPO_PUBLIC_LOCAL_SERVICES: process.env.EXPO_PUBLIC_LOCAL_SERVICES || `http://localhost:${port}`,
  }),
]);
