// Puts in order what Metro makes of the app for the browser, so that it starts quickly.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** So many kB of script may come before the first screen. Screens, and the workers of a feature, load when they are opened. */
export const startBound = 1250;

/** Chromium reads the start script side by side in so many parts. */
const PARTS = 6;

/** They load right after the start script. */
const firstScreens = ['OnboardingNavigatorContainer', 'ThemedMainNavigatorContainer'];

const FOLDER = '_expo/static/js/web';
const scriptTag = /<script src="\/([^"]+)" defer><\/script>/g;
const tagOf = (file) => `<script src="/${FOLDER}/${file}" defer></script>`;

/** A file is a row of `__d(factory, id, needs);`, each from the beginning of a line on. The last ones may be calls. */
function readModules(path) {
  const rows = readFileSync(path, 'utf8').split(/\n(?=__d\(|__r\()/);
  return rows.map((code) => {
    const [, id, needs] = /,(\d+),(\[[\d,]*\]|\{"[^\n]*\})\);\s*$/.exec(code) ?? [];
    if (!id) return { code, needs: [] };
    const { paths = {}, ...ids } = { ...JSON.parse(needs) };
    return { code, id: Number(id), needs: Object.values(ids).filter((other) => !(other in paths)) };
  });
}

/** Those of the shared modules that these ones call, directly or through each other. */
function sharedBy(modules, shared) {
  const found = new Set();
  const waiting = [...modules];
  for (const { needs } of waiting)
    for (const module of needs.map((id) => shared.get(id))) {
      if (!module || found.has(module)) continue;
      found.add(module);
      waiting.push(module);
    }
  return found;
}

/** Of about the same length, in order. */
function cut(modules) {
  const total = modules.reduce((length, { code }) => length + code.length, 0);
  const parts = Array.from({ length: PARTS }, () => []);
  let length = 0;
  for (const { code } of modules) {
    parts[Math.floor((PARTS * length) / total)].push(code);
    length += code.length;
  }
  return parts;
}

/**
 * Metro gathers what several late screens share in one file, and has it loaded at the start. Here only the first screens'
 * share of it is; every other screen gets its own copy, of which the browser takes in the first that comes.
 */
export function arrangeWebBundle(root) {
  const folder = join(root, FOLDER);
  const files = readdirSync(folder);
  const fileOf = (name) => files.find((file) => file.startsWith(`${name}-`));
  const [entry, common] = [fileOf('index'), fileOf('__common')];
  const read = (file) => readModules(join(folder, file));
  const write = (file, codes) => writeFileSync(join(folder, file), codes.join('\n'));

  const shared = new Map(read(common).map((module) => [module.id, module]));
  const first = firstScreens.map(fileOf);
  const atStart = sharedBy([entry, ...first].flatMap(read), shared);
  for (const file of files.filter((name) => ![entry, common, ...first].includes(name))) {
    const modules = read(file);
    const copies = [...sharedBy(modules, shared)].filter((module) => !atStart.has(module));
    write(
      file,
      [...copies, ...modules].map(({ code }) => code),
    );
  }

  const parts = cut([...atStart, ...read(entry)]).map((codes, index) => {
    const file = entry.replace(/js$/, `${index + 1}.js`);
    // Chromium then compiles what the first screen needs while it loads, and not when it is called.
    write(file, ['//# allFunctionsCalledOnLoad', ...codes]);
    return file;
  });
  for (const file of [entry, common]) rmSync(join(folder, file));
  const page = join(root, 'index.html');
  const html = readFileSync(page, 'utf8').replace(tagOf(common), '');
  writeFileSync(page, html.replace(tagOf(entry), parts.map(tagOf).join('')));
  renameByContent(root, folder);
}

/** Browsers keep scripts for good, but their names tell only what Metro had put into them. */
function renameByContent(root, folder) {
  const paths = readdirSync(folder).map((file) => join(folder, file));
  const hash = createHash('md5');
  for (const path of paths) hash.update(readFileSync(path));
  const named = FOLDER.replace('web', hash.digest('hex'));
  for (const path of [join(root, 'index.html'), ...paths])
    writeFileSync(path, readFileSync(path, 'utf8').replaceAll(`/${FOLDER}/`, `/${named}/`));
  renameSync(folder, join(root, named));
}

/** In kB, before it is compressed. */
export function sizeOfStart(root) {
  const scripts = [...readFileSync(join(root, 'index.html'), 'utf8').matchAll(scriptTag)];
  return scripts.reduce((size, [, path]) => size + statSync(join(root, path)).size, 0) / 1000;
}
