import { pickedFiles } from '@core/platform/pickedFiles';
import { pickPhoto } from '@core/platform/photoPicker';

/** Returns the photo as a data address, which is shown here and sent to the service. */
export async function takeCheckPhoto(): Promise<string> {
  const photo = await pickPhoto('camera', { isForReading: true, base64: true });
  if (!photo?.base64) throw new Error('No photo was taken');
  await pickedFiles.remove(photo.uri); // it shows an account's number and a signature
  return `data:${photo.type};base64,${photo.base64}`;
}
