import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { pickedFiles } from '@core/platform/pickedFiles';
import { log } from '@core/services/logger';
import type { Rooms } from './actions';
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

const getFiles = (rooms: Rooms) =>
  rooms
    .flatMap(({ next_level: items }) => items.flatMap(({ images }) => images ?? []))
    .flatMap(({ uri }) => uri ?? []);

/**
 * Reads the contents of unsent photos, which are too large to be stored with the rooms, and drops photos whose file is
 * gone. Deletes all other picked files: when the app starts, nothing else needs them.
 */
export async function restorePhotos(rooms: Rooms): Promise<Rooms> {
  const restored = await Promise.all(rooms.map(restoreRoom));
  pickedFiles.keepOnly(getFiles(restored)).catch((error) => log('picked files not removed', error));
  return restored;
}
