// `npm run dev`: like `npm start`, but with live reload. Metro serves the app, and the local services use PORT as
// usual.
import { findFreePort, installPackages, npx, say, takePort } from './lib.mjs';

const port = await takePort('npm run dev');
await installPackages();
const address = `http://localhost:${await findFreePort(8081)}`;

/** Prints the address once Metro answers, so that it is the last line. */
async function tellAddress() {
  const isReady = () =>
    fetch(`${address}/status`).then(
      ({ ok }) => ok,
      () => false,
    );
  while (!(await isReady())) await new Promise((resolve) => setTimeout(resolve, 500));
  say(`Open ${address}, or ${address}/gallery for all shared views`);
}
await Promise.all([
  npx('tsx', ['services/main.ts'], { PORT: port, LIVE: '1' }),
  npx('expo', ['start', '--port', new URL(address).port], {
    EXPO_PUBLIC_LOCAL_SERVICES: process.env.EXPO_PUBLIC_LOCAL_SERVICES || `http://localhost:${port}`,
  }),
  tellAddress(),
]);
