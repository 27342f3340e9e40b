import { getDocumentAsync } from 'expo-document-picker';
import { coverUntilLeft } from '../services/coverWhile';
import type { PickedFile } from './pickedFile';
import { pickedFiles } from './pickedFiles';

async function pick(): Promise<PickedFile | undefined> {
  const { assets } = await getDocumentAsync();
  const document = assets?.[0];
  if (!document) return undefined;
  const { uri, name, size, mimeType = 'application/octet-stream' } = document;
  return { uri: await pickedFiles.keep(uri), name, type: mimeType, size };
}

/** Covers the app as soon as the picker opens, for the same reason as `pickPhoto`. */
export const pickDocument = () => coverUntilLeft(pick(), 'Loading your file');
