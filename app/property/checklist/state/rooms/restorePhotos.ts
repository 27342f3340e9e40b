import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { pickedFiles } from '@core/platform/pickedFiles';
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

const getFiles = (rooms: readonly ChecklistRoom[]) =>
  rooms
    .flatMap(({ next_level: items }) => items.flatMap(({ images }) => images ?? []))
    .flatMap(({ uri }) => uri ?? []);

/**
 * The contents of photos are too large to be stored with their rooms: those that the phone has lost go. No other file that
 * was picked is still needed when the app starts.
 */
export async function restorePhotos(
  rooms: readonly ChecklistRoom[] | undefined,
): Promise<ChecklistRoom[] | undefined> {
  const restored = rooms && (await Promise.all(rooms.map(restoreRoom)));
  await pickedFiles.keepOnly(getFiles(restored ?? []));
  return restored;
}
