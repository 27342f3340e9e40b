import { demoAccounts, demoPassword } from './demoAccounts';
import { printReports } from './partners/printReports';
import { createServices } from './server';

async function serve() {
  // With live reload the app has an address of its own, which its bundler prints.
  const isLive = !!process.env.LIVE;
  const port = Number(process.env.PORT || 4000);
  const { url } = await createServices({
    port,
    host: process.env.SERVICES_HOST,
    webRoot: isLive ? undefined : 'build/web',
    onErrorReports: printReports,
  });
  const width = Math.max(...demoAccounts.map(({ email }) => email.length));
  const accounts = demoAccounts.map(({ email, shows }) => `  ${email.padEnd(width)}  ${shows}`);
  const what = isLive ? 'The local services are' : 'Tolva is';
  console.log(
    `\n${what} ready at ${url}\n\nSign in with the password ${demoPassword}:\n${accounts.join('\n')}\n`,
  );
}

serve().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(
    isTaken ? 'This port is already in use. Try another one: PORT=4001 npm start' : error.message,
  );
  process.exitCode = 1;
});
