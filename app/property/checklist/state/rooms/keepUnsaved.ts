import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import { isSamePhoto } from './editItem';
import type { ChecklistRoom } from './readRooms';

type Photos = ChecklistAttribute['images'];
type Item = ChecklistAttribute;
type Rooms = readonly ChecklistRoom[];

// Rooms are found by their names, and items by theirs within a room: neither occurs twice.
const findRoom = (rooms: Rooms, name: string) => rooms.find(({ category }) => category === name);
const findItem = (room: ChecklistRoom | undefined, name: string) =>
  room?.next_level.find(({ attributeName }) => attributeName === name);

function keepPhotos(answer: Photos, mine: Photos, known: Photos): Photos {
  const isIn = (photos: Photos, photo: ChecklistPhoto) => !!photos?.some(isSamePhoto(photo));
  const removed = mine?.filter(({ isDeleted }) => isDeleted);
  const waiting = mine?.filter(
    (photo) =>
      !photo.imageUrl && !photo.isSent && !photo.isDeleted && !isIn(answer, photo) && !isIn(known, photo),
  );
  return [
    ...(answer ?? []).map((photo) => (isIn(removed, photo) ? { ...photo, isDeleted: true } : photo)),
    ...(waiting ?? []),
  ];
}

/** Not rated is also 0, and no comment also an empty one. */
const isChanged = (mine: unknown, known: unknown) => (mine || undefined) !== (known || undefined);

function keepItem(answer: Item, mine: Item | undefined, known: Item | undefined): Item {
  if (!mine || mine === known) return answer;
  return {
    ...answer,
    ...(isChanged(mine.status, known?.status) && { status: mine.status }),
    ...(isChanged(mine.comments, known?.comments) && { comments: mine.comments }),
    images: keepPhotos(answer.images, mine.images, known?.images),
  };
}

/**
 * Lays over the service's answer what the resident changed since `known`, the rooms as the service had them before:
 * ratings, comments, photos and added rooms. A room that the service had and has no longer is gone.
 */
export function keepUnsaved(answer: Rooms, mine: Rooms, known: Rooms): ChecklistRoom[] {
  const kept = answer.map((room) => {
    const myRoom = findRoom(mine, room.category);
    const knownRoom = findRoom(known, room.category);
    const items = room.next_level.map((item) => {
      const name = item.attributeName;
      return keepItem(item, findItem(myRoom, name), findItem(knownRoom, name));
    });
    return { ...room, opened: myRoom?.opened ?? room.opened, next_level: items };
  });
  const added = mine.filter(({ category }) => !findRoom(answer, category) && !findRoom(known, category));
  return [...kept, ...added];
}
