// Rearranges the browser bundle that Metro makes, so that the app starts quickly.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * The limit in kB for the scripts before the first screen. Screens, and the workers of a feature, load when they are
 * opened.
 */
export const startBound = 1250;

/** The number of files for the start. Chromium compiles them in parallel. */
const PARTS = 8;

/** Metro's names for the files of the start, in the order in which they load. */
const startFiles = ['__expo-metro-runtime', '__common', 'index'];
/** Metro's name for the file that a signed-in resident needs right after them. */
const mainShell = 'ThemedMainNavigatorContainer';

const FOLDER = '_expo/static/js/web';
const addressOf = (file) => `/${FOLDER}/${file}`;
const tagOf = (file) => `<script src="${addressOf(file)}" defer></script>`;

/**
 * A file consists of modules, `__d(factory, id, needs);`, which each begin on a new line, and of calls at the end.
 * `needs` lists the ids of the modules that a module imports. Its "paths" are the files of those that load late.
 */
function readModules(path) {
  const rows = readFileSync(path, 'utf8').split(/\n(?=__d\(|__r\()/);
  return rows.map((code) => {
    const [end, id, needs] = /,(\d+),(\[[\d,]*\]|\{"[^\n]*\})\);\s*$/.exec(code) ?? [];
    if (!id) return { code, needs: [], late: [] };
    const { paths = {}, ...ids } = { ...JSON.parse(needs) };
    const lateImports = [...code.matchAll(/\((\w+)\[(\d+)\],\1\.paths\b/g)]; // import() in its compiled form
    const latePlaces = new Set(lateImports.map(([, , place]) => place));
    const pick = (isLate) => Object.keys(ids).filter((place) => latePlaces.has(place) === isLate);
    const [now, late] = [pick(false), pick(true)].map((places) => places.map((place) => ids[place]));
    return { code, factory: code.slice(0, -end.length), id: Number(id), ids, paths, needs: now, late };
  });
}

/** Divides the code into parts of about the same length and keeps its order. */
function cut(codes) {
  const total = codes.join('').length;
  const parts = Array.from({ length: PARTS }, () => []);
  let length = 0;
  for (const code of codes) {
    parts[Math.floor((PARTS * length) / total)].push(code);
    length += code.length;
  }
  return parts;
}

/**
 * Metro puts all modules that several late screens share into one file, which loads at the start. Here only those that
 * the first screens need load at the start. Every other screen gets its own copy of what it needs, and the browser uses
 * the first copy that arrives.
 */
export function arrangeWebBundle(root) {
  const folder = join(root, FOLDER);
  const chunks = new Map(readdirSync(folder).map((file) => [file, readModules(join(folder, file))]));
  const fileOf = (name) => [...chunks.keys()].find((file) => file.startsWith(`${name}-`));
  const [runtime, common, entry] = startFiles.map(fileOf);
  const main = fileOf(mainShell);
  const shared = new Map(chunks.get(common).map((module) => [module.id, module]));

  /** The shared modules that the given modules need, directly or through each other. */
  function sharedBy(modules) {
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
  const atStart = sharedBy([entry, main].flatMap((file) => chunks.get(file)));
  const withCopies = (modules) => [
    ...new Set([...[...sharedBy(modules)].filter((module) => !atStart.has(module)), ...modules]),
  ];

  // Metro expects shared modules to be loaded from the start. Those that are also imported late get files of their own.
  const lateFiles = new Map();
  for (const id of [...chunks.values()].flat().flatMap(({ late }) => late))
    if (shared.has(id) && !atStart.has(shared.get(id)))
      lateFiles.set(id, common.replace('__common', `shared-${id}`));

  function codeOf({ code, factory, id, ids, paths, late }) {
    const own = late.filter((other) => lateFiles.has(other));
    if (own.length === 0) return code;
    const added = own.map((other) => [other, addressOf(lateFiles.get(other))]);
    return `${factory},${id},${JSON.stringify({ ...ids, paths: { ...paths, ...Object.fromEntries(added) } })});`;
  }
  const write = (file, codes) => writeFileSync(join(folder, file), codes.join('\n'));

  for (const [id, file] of lateFiles) write(file, withCopies([shared.get(id)]).map(codeOf));
  for (const [file, modules] of chunks) write(file, withCopies(modules).map(codeOf));
  const start = [chunks.get(runtime), [...atStart], chunks.get(entry)].flat();
  const parts = cut(start.map(codeOf)).map((codes, index) => {
    const file = entry.replace(/js$/, `${index + 1}.js`);
    // This makes Chromium compile the functions while the file loads, not when they are first called.
    write(file, ['//# allFunctionsCalledOnLoad', ...codes]);
    return file;
  });
  for (const file of [runtime, common, entry]) rmSync(join(folder, file));

  const page = join(root, 'index.html');
  const html = readFileSync(page, 'utf8').replace(tagOf(runtime), '').replace(tagOf(common), '');
  writeFileSync(page, html.replace(tagOf(entry), parts.map(tagOf).join('')));
  nameByContent(root);
}

/**
 * Browsers cache scripts forever, but Metro named these after their original content. So their folder is named after
 * the new content.
 */
function nameByContent(root) {
  const folder = join(root, FOLDER);
  const paths = readdirSync(folder).map((file) => join(folder, file));
  const hash = createHash('md5');
  for (const path of paths) hash.update(readFileSync(path));
  const name = FOLDER.replace('web', hash.digest('hex'));
  for (const path of [join(root, 'index.html'), ...paths])
    writeFileSync(path, readFileSync(path, 'utf8').replaceAll(`/${FOLDER}/`, `/${name}/`));
  renameSync(folder, join(root, name));
}

/** The size of the start scripts in kB, uncompressed. */
export function sizeOfStart(root) {
  const scripts = readFileSync(join(root, 'index.html'), 'utf8').matchAll(/<script src="\/([^"]+)" defer>/g);
  return [...scripts].reduce((size, [, path]) => size + statSync(join(root, path)).size, 0) / 1000;
}
