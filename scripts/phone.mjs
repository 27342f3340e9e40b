// `npm run android`, `npm run ios`: the app on a phone or emulator, with the local services unless it has real servers.
import { createSocket } from 'node:dgram';
import { createRequire } from 'node:module';
import { installPackages, npx, prepareNativeProject, takePort } from './lib.mjs';

/** Returns this computer's address in the local network, where a phone can reach it. The socket sends nothing. */
const findOwnAddress = () =>
  new Promise((resolve) => {
    const socket = createSocket('udp4');
    socket.on('error', () => resolve('localhost'));
    socket.connect(9, '192.0.2.1', () => {
      resolve(socket.address().address);
      socket.close();
    });
  });

const [platform, ...options] = process.argv.slice(2);
await installPackages();
createRequire(import.meta.url)('@expo/env').loadProjectEnv('.', { silent: true });
const isLocal = !process.env.EXPO_PUBLIC_API_URL;
const port = isLocal && (await takePort(`npm run ${platform}`));
if (isLocal) process.env.EXPO_PUBLIC_LOCAL_SERVICES ||= `http://${await findOwnAddress()}:${port}`;
await prepareNativeProject(platform);
await Promise.all([
  isLocal && npx('tsx', ['services/main.ts'], { PORT: port, LIVE: '1', SERVICES_HOST: '0.0.0.0' }),
  npx('expo', [`run:${platform}`, ...options]),
]);
