// Shared by the commands. Imports only Node's own modules, because it runs before anything is installed.
import { execFileSync, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { join, resolve } from 'node:path';
import { arrangeWebBundle, sizeOfStart, startBound } from './webBundle.mjs';

const offline = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const endings = ['SIGINT', 'SIGTERM', 'SIGHUP', 'exit'];
const parent = process.ppid;

export const say = (text) => console.log(`\x1b[2m› ${text}\x1b[0m`);

/**
 * Runs a command and waits for its end. If it fails, this process ends with the same code. With `isQuiet` the output is
 * shown only if the command fails.
 */
export async function run(command, args, env = {}, { cwd = process.cwd(), isQuiet = false } = {}) {
  const output = [];
  const code = await new Promise((done) => {
    const child = spawn(command, args, {
      cwd,
      stdio: isQuiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      env: { ...process.env, ...offline, ...env },
    });
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => output.push(text));
    const stop = () => child.kill(); // otherwise the command would outlive this process
    for (const ending of endings) process.on(ending, stop);
    const orphaned = setInterval(() => process.ppid !== parent && stop(), 500); // npm passes no signals on
    child.on('close', (exit) => {
      clearInterval(orphaned);
      for (const ending of endings) process.off(ending, stop);
      done(exit ?? 1);
    });
    child.on('error', (error) => {
      console.error(error.message);
      done(1);
    });
  });
  if (code === 0) return;
  for (const text of output) process.stderr.write(text);
  process.exit(code);
}

export const npx = (name, args, env, options) =>
  run(resolve('node_modules', '.bin', name), args, env, options);

/** Returns the first free port from `port` on. */
export const findFreePort = (port) =>
  new Promise((resolve, reject) => {
    const server = createServer();
    server.on('error', ({ code }) =>
      code === 'EADDRINUSE' ? resolve(findFreePort(port + 1)) : reject(new Error(code)),
    );
    server.listen(port, () => server.close(() => resolve(port)));
  });

/** Returns the port for the local services. If it is in use, the command ends now, before minutes of building. */
export async function takePort(command) {
  const port = Number(process.env.PORT || 4000);
  if ((await findFreePort(port)) === port) return port;
  console.error(`Port ${port} is already in use. Try another one: PORT=${port + 1} ${command}`);
  process.exit(1);
}

function* files(path) {
  if (!existsSync(path)) return;
  const entries = readdirSync(path, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1));
  for (const entry of entries) {
    const inner = join(path, entry.name);
    if (entry.isDirectory()) yield* files(inner);
    else yield inner;
  }
}

function fingerprint(folders, single) {
  const hash = createHash('sha256');
  for (const file of [...folders.flatMap((folder) => [...files(folder)]), ...single.filter(existsSync)])
    hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Does the work unless it was done for the same inputs before. */
async function once(stamp, current, work) {
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) return;
  await work();
  mkdirSync(join(stamp, '..'), { recursive: true });
  writeFileSync(stamp, current);
}

export const installPackages = () =>
  once('node_modules/.installed', fingerprint([], ['package-lock.json']), async () => {
    say('Installing packages. This takes a minute or two, and only when package-lock.json has changed');
    await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  });

const isSetting = (name) => name.startsWith('EXPO_PUBLIC_');
const configuration = () => Object.entries(process.env).filter(([name]) => isSetting(name));

/** The checks sign in and pay by themselves, so they ignore the servers that `.env.local` or the environment names. */
export function ignoreRealServers() {
  process.env.EXPO_NO_DOTENV = '1';
  for (const name of Object.keys(process.env).filter(isSetting)) delete process.env[name];
}

/** Identifies the sources and settings of the browser build, so that it is made again only if they change. */
function webSources() {
  const single = ['index.ts', 'App.tsx', 'app.json', 'app.config.js', 'partners.js', 'babel.config.js'];
  const dotenv = process.env.EXPO_NO_DOTENV ? [] : ['.env.local'];
  const sources = fingerprint(
    ['app', 'public'],
    [...single, 'metro.config.js', 'package-lock.json', 'scripts/webBundle.mjs', ...dotenv],
  );
  return sources + JSON.stringify(configuration());
}

/** The production build for the browser, in `build/web`. */
export const buildWeb = () =>
  once('build/web/made.stamp', webSources(), async () => {
    say('Building the app for the browser. This takes a minute, and only when its source has changed');
    await bundle('web', 'web', { isQuiet: true });
    arrangeWebBundle('build/web');
    const size = sizeOfStart('build/web');
    const warning = size > startBound ? '. That is too big: see "Traps" in docs/contributing.md' : '';
    say(`The start script is ${size.toFixed(0)} kB (limit: ${startBound})${warning}`);
  });

/** The page of all shared views, in `build/gallery`: only a development build has it. */
export const buildGallery = () =>
  once('build/gallery/made.stamp', webSources(), async () => {
    say('Building the page of all shared views (when its sources changed)');
    await bundle('web', 'gallery', { isQuiet: true }, '--dev');
  });

/** Generates the project for Gradle or Xcode if its sources have changed, such as the key of a partner. */
export function prepareNativeProject(platform) {
  const { exp } = createRequire(import.meta.url)('expo/config').getConfig('.');
  const code = fingerprint([], ['app.config.js', 'partners.js', 'package-lock.json']);
  const sources = createHash('sha256').update(code).update(JSON.stringify(exp)).digest('hex'); // `exp` has tokens
  return once(`${platform}/made.stamp`, sources, () =>
    npx('expo', ['prebuild', '--clean', '--platform', platform], { EXPO_NO_GIT_STATUS: '1' }),
  );
}

export const bundle = (platform, folder = platform, options = {}, ...flags) =>
  npx('expo', ['export', '--platform', platform, '--output-dir', `build/${folder}`, ...flags], {}, options);

/** `bench/empty` and `bench/pages` are projects of their own, so that each makes a bundle of its own. */
export const bundleBench = (project) =>
  npx(
    'expo',
    ['export', '--platform', 'web', '--output-dir', `../../build/bench/${project}`],
    {},
    { cwd: `bench/${project}` },
  );

const onPath = (name) => {
  try {
    return execFileSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' }).trim();
  } catch {
    return undefined;
  }
};

const findProgram = (...names) => names.map(onPath).find(Boolean);
const findBrowser = () =>
  process.env.CHROMIUM || findProgram('chromium', 'chromium-browser', 'google-chrome');

function installChromium() {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return;
  say('Installing Chromium for the browser checks');
  try {
    const install = 'apt-get update -qq && apt-get install -y -qq chromium';
    execFileSync('sh', ['-c', install], { stdio: 'ignore' });
  } catch {
    // findChromium then prints what to do
  }
}

/**
 * Returns the browser for the checks: a complete one, like the residents'. The headless shell behaves differently and
 * is used only if there is no other.
 */
export function findChromium() {
  if (!findBrowser()) installChromium();
  const found = findBrowser() ?? findProgram('chromium-headless-shell');
  if (found) return found;
  console.error(
    'The browser checks need Chromium. Install it, or set CHROMIUM to the path of its executable.',
  );
  process.exit(1);
}
