import { Directory, File, Paths } from 'expo-file-system';
import { log } from '../services/logger';

const folder = () => new Directory(Paths.document, 'picked');

/** An update of the app may move its folders, so a file is found by its name alone. */
const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);
const locate = (uri: string) => new File(folder(), nameOf(uri));

function removeIfThere(entry: File | Directory): void {
  if (entry.exists) entry.delete();
}

/** All files that the resident picked are in one folder, which the phone never empties by itself. */
export const pickedFiles = {
  /** Moves a file from its picker to this folder, and returns its new address. */
  async keep(uri: string): Promise<string> {
    folder().create({ intermediates: true, idempotent: true });
    const file = new File(uri);
    await file.move(folder());
    await pickedFiles.removeCopies();
    return file.uri;
  },

  /** Finds a file that was picked before the app was ended, and reads it in Base64. */
  async find(uri: string): Promise<{ uri: string; base64: string } | undefined> {
    try {
      const file = locate(uri);
      return { uri: file.uri, base64: await file.base64() };
    } catch (error) {
      log('a picked file is gone', error);
      return undefined;
    }
  },

  remove: async (uri: string) => removeIfThere(locate(uri)),

  /** Deletes all other files. They have been sent, or their form was lost when the app ended. */
  async keepOnly(uris: readonly string[]): Promise<void> {
    const kept = new Set(uris.map(nameOf));
    if (folder().exists) for (const file of folder().list()) if (!kept.has(file.name)) file.delete();
  },

  /** Deletes the copies that the pickers leave in the cache. */
  async removeCopies(): Promise<void> {
    for (const name of ['DocumentPicker', 'ImageManipulator', 'ImagePicker'])
      removeIfThere(new Directory(Paths.cache, name));
  },
};
