import type { PickedFile } from './pickedFile';
import { pickedFiles } from './pickedFiles';

/** Only for browsers. Opens the browser's file chooser, which on a phone offers the camera for pictures. */
export function chooseFile(wanted: { accept?: string; capture?: string } = {}): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...wanted });
  document.body.append(input); // some browsers drop an input outside of the page before a file is chosen
  return new Promise((resolve) => {
    const end = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}

export const keepFile = async (file: File): Promise<PickedFile> => ({
  uri: await pickedFiles.keep(URL.createObjectURL(file)),
  name: file.name,
  type: file.type,
  size: file.size,
  file,
});
