import { useCallback, useMemo } from 'react';
import { CameraRefusedError, type PhotoOptions, type PhotoSource, pickPhoto } from '../platform/photoPicker';
import type { PickedFile } from '../platform/pickedFile';
import { createLoggerWithTag } from '../services/logger';
import { showToast } from '../services/showToast';
import { actionSheet } from '../views/overlays/dialogs';

const log = createLoggerWithTag('ImagePicker');

async function pick(source: PhotoSource, options: PhotoOptions): Promise<PickedFile | undefined> {
  try {
    return await pickPhoto(source, options);
  } catch (error) {
    log('no photo', error);
    showToast(
      error instanceof CameraRefusedError
        ? "Allow the camera in your phone's settings"
        : 'The photo could not be loaded. Please try again.',
    );
    return undefined;
  }
}

/** Both give nothing when the resident cancels or the pick fails. */
export function useImagePicker({ isSquare, base64 }: PhotoOptions = {}) {
  return useMemo(
    () => ({
      takePhoto: () => pick('camera', { isSquare, base64 }),
      selectPhoto: () => pick('library', { isSquare, base64 }),
    }),
    [isSquare, base64],
  );
}

/** `pickImage` asks where the photo comes from, and calls back only with a photo. */
export function useImagePickerWithActionSheet(options?: PhotoOptions) {
  const { takePhoto, selectPhoto } = useImagePicker(options);
  const pickImage = useCallback(
    (onPick: (photo: PickedFile) => void) => {
      const hand = (photo: PickedFile | undefined) => photo && onPick(photo);
      actionSheet(
        [
          { text: 'Take a photo', onPress: () => void takePhoto().then(hand) },
          { text: 'Select from library', onPress: () => void selectPhoto().then(hand) },
          { text: 'Cancel', style: 'cancel' },
        ],
        'Add Photo',
      );
    },
    [takePhoto, selectPhoto],
  );
  return { pickImage };
}
