import type { PhotoOptions, PhotoSource } from './photoPicker';
import { coverWhile } from '../services/coverWhile';
import { fitPhoto } from './photoSize';
import type { PickedFile } from './pickedFile';
import { pickedFiles } from './pickedFiles';
import { readBase64 } from './readBase64';

export class CameraRefusedError extends Error {}

/** Nothing when the photo is small enough, or of a kind that the browser can't draw. */
async function makeSmaller(photo: File, isForReading?: boolean): Promise<Blob | null> {
  const picture = await createImageBitmap(photo).catch(() => undefined);
  if (!picture) return null;
  const { width, height, isSmaller, quality } = fitPhoto(picture, isForReading);
  if (!isSmaller) return null;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(picture, 0, 0, width, height);
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
}

async function prepare(chosen: File, { isForReading, base64 }: PhotoOptions): Promise<PickedFile> {
  const smaller = await makeSmaller(chosen, isForReading);
  const file = smaller ? new File([smaller], chosen.name, { type: smaller.type }) : chosen;
  return {
    uri: await pickedFiles.keep(URL.createObjectURL(file)),
    name: file.name,
    type: file.type,
    size: file.size,
    file,
    base64: base64 ? await readBase64(file) : undefined,
  };
}

/** The browser's own file chooser, which on a phone offers the camera. */
function choosePhoto(source: PhotoSource): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: 'image/*',
    hidden: true,
  });
  if (source === 'camera') input.capture = 'environment';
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

export async function pickPhoto(
  source: PhotoSource,
  options: PhotoOptions = {},
): Promise<PickedFile | undefined> {
  const chosen = await choosePhoto(source);
  return chosen && coverWhile(prepare(chosen, options));
}
