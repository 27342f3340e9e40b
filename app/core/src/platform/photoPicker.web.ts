import { coverUntilLeft } from '../services/coverWhile';
import { chooseFile, keepFile } from './chosenFile';
import type { PhotoOptions, pickPhoto as phone } from './photoPicker';
import { fitPhoto } from './photoSize';
import type { PickedFile } from './pickedFile';
import { readBase64 } from './readBase64';

export class CameraRefusedError extends Error {}

/** Returns null if the photo is small enough, or if the browser can't read its format. */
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
  return { ...(await keepFile(file)), base64: base64 ? await readBase64(file) : undefined };
}

export const pickPhoto: typeof phone = async (source, options = {}) => {
  const chosen = await chooseFile({
    accept: 'image/*',
    ...(source === 'camera' && { capture: 'environment' }),
  });
  return chosen && coverUntilLeft(prepare(chosen, options), 'Loading your photo');
};
