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
  /** The resident crops the photo to a square. Other photos aren't cropped. */
  isSquare?: boolean;
  /** For photos whose small print is read by software, such as a check. */
  isForReading?: boolean;
  /** Adds the content in Base64. */
  base64?: boolean;
};

/** The resident doesn't let the app use the camera. */
export class CameraRefusedError extends Error {}

/**
 * Android may end the app while the camera is open. The photo is then returned when the resident opens the camera
 * again.
 */
async function findLostPhoto(): Promise<ImagePickerAsset | undefined> {
  const result = await getPendingResultAsync().catch(() => null); // it fails if a sign-out has removed the photo
  return result && 'assets' in result ? result.assets?.[0] : undefined;
}

/** Makes a smaller JPEG: a phone's photo has several megabytes, and often a format that only phones can show. */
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
 * Covers the app as soon as the picker opens, because the phone doesn't report when it closes. The photo may then still
 * have to be downloaded, and "Submit" would send the form without it.
 */
export const pickPhoto = (source: PhotoSource, options: PhotoOptions = {}) =>
  coverUntilLeft(pick(source, options), 'Loading your photo');
