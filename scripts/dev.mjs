// `npm run dev`: the same with live reload. Metro serves the app, the local services stand on PORT as ever.
import { findFreePort, installPackages, npx, say, takePort } from './lib.mjs';

const port = await takePort('npm run dev');
await installPackages();
const address = `http://localhost:${await findFreePort(8081)}`;

/** Once Metro answers, so that the address stands last. */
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
