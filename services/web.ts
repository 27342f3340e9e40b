import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { Reply } from './http/reply';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const compressible = /\.(css|html|js|json|map|svg|ttf|wasm)$/;
const named = /[.-][0-9a-f]{32}\./; // the name contains a hash of the content, so the file never changes

const brotli = (data: Buffer) =>
  promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } });
const encoders = { br: brotli, gzip: (data: Buffer) => promisify(gzip)(data) };

const encodingFor = (request: IncomingMessage) => {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  return (['br', 'gzip'] as const).find((name) => accepted.includes(name));
};

const notFound = (text: string) => new Reply(text, { 'content-type': 'text/plain; charset=utf-8' }, 404);

/** Serves the app's build for browsers. Addresses of screens, which aren't files, get `index.html`. */
export function createWeb(folder: string | undefined) {
  const root = folder && resolve(folder);
  const compressed = new Map<string, Promise<Buffer>>();

  async function fileAt(path: string) {
    const file = root && normalize(join(root, decodeURIComponent(path)));
    if (!file || !file.startsWith(root + sep) || file.includes('\0')) return undefined;
    const found = await stat(file).catch(() => undefined);
    return found?.isFile() ? { file, changed: found.mtimeMs } : undefined;
  }

  function encode(file: string, changed: number, encoding: keyof typeof encoders): Promise<Buffer> {
    const key = `${encoding} ${changed} ${file}`;
    const work = compressed.get(key) ?? readFile(file).then(encoders[encoding]);
    compressed.set(key, work);
    return work;
  }

  return async function serve(request: IncomingMessage, path: string): Promise<Reply> {
    if (request.method !== 'GET' && request.method !== 'HEAD') return notFound('Nothing here.');
    const found = (await fileAt(path)) ?? (extname(path) ? undefined : await fileAt('/index.html'));
    if (!found) return notFound(root ? 'Nothing here.' : 'The local services are running.');
    const { file, changed } = found;
    const encoding = compressible.test(file) ? encodingFor(request) : undefined;
    return new Reply(encoding ? await encode(file, changed, encoding) : await readFile(file), {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'cache-control': named.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      ...(encoding && { 'content-encoding': encoding }),
    });
  };
}
