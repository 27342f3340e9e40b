import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { fitPhoto } from './photoSize';
import type { PickedFile } from './pickedFile';

export type PhotoSource = 'camera' | 'library';
export type PhotoOptions = {
  /** For a picture of someone. Other photos keep the shape of what they show. */
  isSquare?: boolean;
  /** For papers: nothing may be cut off. */
  isWhole?: boolean;
  /** Adds the content as text. */
  base64?: boolean;
};

/** The resident doesn't let the app use the camera. */
export class CameraRefusedError extends Error {}

/** The phone lets the resident cut out what matters. */
export async function pickPhoto(
  source: PhotoSource,
  { isSquare, isWhole, base64 }: PhotoOptions = {},
): Promise<PickedFile | undefined> {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) throw new CameraRefusedError();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const aspect: [number, number] = isSquare ? [1, 1] : [4, 3];
  const { assets } = await launch({ mediaTypes: 'images', allowsEditing: !isWhole, aspect });
  const photo = assets?.[0];
  if (!photo) return undefined;

  // A phone's photo has several megabytes, and often a format that only phones can show.
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = ImageManipulator.manipulate(photo.uri);
  const { width, height, isSmaller } = fitPhoto(photo);
  if (isSmaller) image.resize({ width, height });
  const rendered = await image.renderAsync();
  const saved = await rendered.saveAsync({ format: SaveFormat.JPEG, compress: 0.8, base64 });
  const name = (photo.fileName ?? 'photo').replace(/\.\w+$/, '');
  return { uri: saved.uri, name: `${name}.jpg`, type: 'image/jpeg', base64: saved.base64 };
}
