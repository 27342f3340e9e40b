import type { PickedFile } from './pickedFile';
import { pickedFiles } from './pickedFiles';

/** Only for the browser: its own file chooser, which on a phone offers the camera for pictures. */
export function chooseFile(wanted: { accept?: string; capture?: string } = {}): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...wanted });
  document.body.append(input); // some browsers forget one outside the page before it has answered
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
