import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from './pickedFile';
import { pickedFiles } from './pickedFiles';

/** The phone's document picker, or the browser's file chooser. */
export async function pickDocument(): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync();
  const document = assets?.[0];
  if (!document) return undefined;
  const { uri, name, size, file, mimeType = 'application/octet-stream' } = document;
  return { uri: await pickedFiles.keep(uri), name, type: mimeType, size, file };
}
