import {
  getPendingResultAsync,
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { coverUntilLeft } from '../services/coverWhile';
import { fitPhoto } from './photoSize';
import { pickedFiles } from './pickedFiles';
import type { PickedFile } from './pickedFile';

export type PhotoSource = 'camera' | 'library';
export type PhotoOptions = {
  /** For a picture of someone: the phone lets the resident cut it out. Nothing is cut off other photos. */
  isSquare?: boolean;
  /** A machine reads small print in it, as on a check. */
  isForReading?: boolean;
  /** Adds the content as text. */
  base64?: boolean;
};

/** The resident doesn't let the app use the camera. */
export class CameraRefusedError extends Error {}

/** Android may end the app behind the camera. Whoever takes the photo again then gets the one that they took. */
async function findLostPhoto(): Promise<ImagePickerAsset | undefined> {
  const result = await getPendingResultAsync().catch(() => null); // it can't be read once a sign-out has removed it
  return result && 'assets' in result ? result.assets?.[0] : undefined;
}

/** A phone's photo has several megabytes, and often a format that only phones can show. */
async function prepare(photo: ImagePickerAsset, { isForReading, base64 }: PhotoOptions): Promise<PickedFile> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = ImageManipulator.manipulate(photo.uri);
  const { width, height, isSmaller, quality } = fitPhoto(photo, isForReading);
  if (isSmaller) image.resize({ width, height });
  const rendered = await image.renderAsync();
  const saved = await rendered.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64 });
  const name = (photo.fileName ?? 'photo').replace(/\.\w+$/, '');
  const uri = await pickedFiles.keep(saved.uri);
  return { uri, name: `${name}.jpg`, type: 'image/jpeg', base64: saved.base64 };
}

async function pick(source: PhotoSource, options: PhotoOptions): Promise<PickedFile | undefined> {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) throw new CameraRefusedError();
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const choose = async () =>
    (await launch({ mediaTypes: 'images', allowsEditing: options.isSquare, aspect: [1, 1] })).assets?.[0];
  const photo = (source === 'camera' && (await findLostPhoto())) || (await choose());
  return photo && prepare(photo, options);
}

/**
 * Covers the app from the start: the phone doesn't tell when its picker closes, and then may have to download the photo
 * first. Until it is there, "Submit" would send a form without it.
 */
export const pickPhoto = (source: PhotoSource, options: PhotoOptions = {}) =>
  coverUntilLeft(pick(source, options), 'Loading your photo');
