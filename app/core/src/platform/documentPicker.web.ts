import { coverUntilLeft } from '../services/coverWhile';
import { chooseFile, keepFile } from './chosenFile';
import type { pickDocument as phone } from './documentPicker';

export const pickDocument: typeof phone = async () => {
  const chosen = await chooseFile();
  return chosen && coverUntilLeft(keepFile(chosen), 'Loading your file');
};
