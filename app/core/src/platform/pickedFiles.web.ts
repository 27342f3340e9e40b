import { log } from '../services/logger';
import type { pickedFiles as phone } from './pickedFiles';
import { readBase64 } from './readBase64';

const CACHE = 'picked';
/** Browsers have no cache for pages that were loaded without encryption. */
const open = async () => ('caches' in globalThis ? caches.open(CACHE) : undefined);

/**
 * The address of a picked file is valid until the page is closed. Its content is kept in the browser's cache under the
 * last part of that address, which is also behind the "#" of the file's address after a reload.
 */
const nameOf = (uri: string) => uri.slice(Math.max(uri.lastIndexOf('/'), uri.lastIndexOf('#')) + 1);
const keyOf = (uri: string) => `${location.origin}/${CACHE}/${nameOf(uri)}`;

export const pickedFiles: typeof phone = {
  async keep(uri) {
    try {
      await (await open())?.put(keyOf(uri), await fetch(uri));
    } catch (error) {
      log('a picked file ends with the page', error);
    }
    return uri;
  },

  async find(uri) {
    try {
      const content = await (await (await open())?.match(keyOf(uri)))?.blob();
      if (!content) return undefined;
      return { uri: `${URL.createObjectURL(content)}#${nameOf(uri)}`, base64: await readBase64(content) };
    } catch (error) {
      log('a picked file is gone', error);
      return undefined;
    }
  },

  async remove(uri) {
    URL.revokeObjectURL(uri);
    await (await open())?.delete(keyOf(uri));
  },

  async keepOnly(uris) {
    const cache = await open();
    const kept = new Set(uris.map(keyOf));
    for (const { url } of (await cache?.keys()) ?? []) if (!kept.has(url)) await cache?.delete(url);
  },

  removeCopies: async () => undefined, // browsers make none
};
