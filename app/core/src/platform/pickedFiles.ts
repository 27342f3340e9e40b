import { Directory, File, Paths } from 'expo-file-system';
import { log } from '../services/logger';

const folder = () => new Directory(Paths.document, 'picked');

/** An update of the app gives its folders another address: only the name of a file stays. */
const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);
const locate = (uri: string) => new File(folder(), nameOf(uri));

function removeIfThere(entry: File | Directory): void {
  if (entry.exists) entry.delete();
}

/** Everything that the resident picked lies in one folder, which the phone never empties by itself. */
export const pickedFiles = {
  /** Takes a file over from its picker, and gives its new address. */
  async keep(uri: string): Promise<string> {
    folder().create({ intermediates: true, idempotent: true });
    const file = new File(uri);
    await file.move(folder());
    await pickedFiles.removeCopies();
    return file.uri;
  },

  /** One from before the app was ended, with its content as text. */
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

  /** The others have been sent, or belonged to a form that ended with the app. */
  async keepOnly(uris: readonly string[]): Promise<void> {
    const kept = new Set(uris.map(nameOf));
    if (folder().exists) for (const file of folder().list()) if (!kept.has(file.name)) file.delete();
  },

  /** The pickers leave some in the cache. */
  async removeCopies(): Promise<void> {
    for (const name of ['DocumentPicker', 'ImageManipulator', 'ImagePicker'])
      removeIfThere(new Directory(Paths.cache, name));
  },
};
