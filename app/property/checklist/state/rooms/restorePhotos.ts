import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { readPickedContent } from '@core/platform/pickedContent';
import type { ChecklistRoom } from './readRooms';

async function restore(photo: ChecklistPhoto): Promise<ChecklistPhoto[]> {
  const { imageUrl, uri, isSent, isDeleted } = photo;
  if (imageUrl) return [photo];
  const base64 = uri && !isSent && !isDeleted ? await readPickedContent(uri) : undefined;
  return base64 ? [{ ...photo, base64 }] : [];
}

const restoreItem = async (item: ChecklistAttribute): Promise<ChecklistAttribute> => ({
  ...item,
  images: (await Promise.all((item.images ?? []).map(restore))).flat(),
});

/** The contents of photos are too large to be stored with their rooms: those that the phone has lost go. */
export const restorePhotos = (rooms: readonly ChecklistRoom[]): Promise<ChecklistRoom[]> =>
  Promise.all(
    rooms.map(async (room) => ({
      ...room,
      next_level: await Promise.all(room.next_level.map(restoreItem)),
    })),
  );
