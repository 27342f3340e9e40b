import { pickPhoto } from '@core/platform/photoPicker';

/** Gives the picture as one text, which is both its address here and what the service reads. */
export async function takeCheckPhoto(): Promise<string> {
  const photo = await pickPhoto('camera', { isWhole: true, base64: true });
  if (!photo?.base64) throw new Error('No photo was taken');
  return `data:${photo.type};base64,${photo.base64}`;
}
