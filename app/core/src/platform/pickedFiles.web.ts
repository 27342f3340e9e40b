import type { pickedFiles as phone } from './pickedFiles';

/** A browser forgets them with the page. */
export const pickedFiles: typeof phone = {
  keep: async (uri) => uri,
  find: async () => undefined,
  remove: async (uri) => URL.revokeObjectURL(uri),
  keepOnly: async () => {},
  removeAll: async () => {},
};
