import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import type { PickedFile } from './pickedFile';

export type PhotoSource = 'camera' | 'library';
export type PhotoOptions = {
  /** Lets the resident choose a square of the photo. */
  crop?: boolean;
  /** Adds the content as text. */
  base64?: boolean;
};

/** The resident doesn't let the app use the camera. */
export class CameraRefusedError extends Error {}

const longestSide = 1024;

export async function pickPhoto(
  source: PhotoSource,
  { crop, base64 }: PhotoOptions = {},
): Promise<PickedFile | undefined> {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) throw new CameraRefusedError();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', allowsEditing: crop, aspect: [1, 1] });
  const photo = assets?.[0];
  if (!photo) return undefined;

  // A phone's photo has several megabytes, and often a format that only phones can show.
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = ImageManipulator.manipulate(photo.uri);
  if (Math.max(photo.width, photo.height) > longestSide)
    image.resize(photo.width > photo.height ? { width: longestSide } : { height: longestSide });
  const rendered = await image.renderAsync();
  const saved = await rendered.saveAsync({ format: SaveFormat.JPEG, compress: 0.8, base64 });
  const name = (photo.fileName ?? 'photo').replace(/\.\w+$/, '');
  return { uri: saved.uri, name: `${name}.jpg`, type: 'image/jpeg', base64: saved.base64 };
}
