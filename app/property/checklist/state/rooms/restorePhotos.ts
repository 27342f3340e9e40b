import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { pickedFiles } from '@core/platform/pickedFiles';
import type { Draft } from './actions';
import type { ChecklistRoom } from './readRooms';

async function restore(photo: ChecklistPhoto): Promise<ChecklistPhoto[]> {
  const { imageUrl, uri, isSent, isDeleted } = photo;
  if (imageUrl) return [photo];
  const found = uri && !isSent && !isDeleted ? await pickedFiles.find(uri) : undefined;
  return found ? [{ ...photo, ...found }] : [];
}

const restoreItem = async (item: ChecklistAttribute): Promise<ChecklistAttribute> => ({
  ...item,
  images: (await Promise.all((item.images ?? []).map(restore))).flat(),
});

const restoreRoom = async (room: ChecklistRoom): Promise<ChecklistRoom> => ({
  ...room,
  next_level: await Promise.all(room.next_level.map(restoreItem)),
});

/**
 * Reads the contents of unsent photos, which are too large to be stored with the rooms, and drops photos whose file is
 * gone.
 */
export const restorePhotos = async (draft: Draft): Promise<Draft> => ({
  ...draft,
  rooms: await Promise.all(draft.rooms.map(restoreRoom)),
});
