import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import type { PhotoOptions, PhotoSource } from './photoPicker';
import type { PickedFile } from './pickedFile';

export class CameraRefusedError extends Error {}

/** The browser's own file chooser, which on a phone offers the camera. */
export async function pickPhoto(
  source: PhotoSource,
  { base64 }: PhotoOptions = {},
): Promise<PickedFile | undefined> {
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', base64 });
  const photo = assets?.[0];
  return (
    photo && {
      uri: photo.uri,
      name: photo.fileName ?? 'photo',
      type: photo.mimeType ?? 'image/jpeg',
      size: photo.fileSize,
      file: photo.file,
      base64: photo.base64 ?? undefined,
    }
  );
}
