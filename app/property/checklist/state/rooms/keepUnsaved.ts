import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import type { Rooms } from './actions';
import { isSamePhoto } from './editItem';
import type { ChecklistRoom } from './readRooms';

type Photos = ChecklistAttribute['images'];
type Item = ChecklistAttribute;

// Names of rooms are unique, and names of items are within their room. Ids exist only after the first save.
const findRoom = (rooms: Rooms, name: string) => rooms.find(({ category }) => category === name);
const findItem = (room: ChecklistRoom | undefined, name: string) =>
  room?.next_level.find(({ attributeName }) => attributeName === name);

const isIn = (photos: Photos, photo: ChecklistPhoto) => !!photos?.some(isSamePhoto(photo));

function keepPhotos(answer: Photos, mine: Photos): Photos {
  const removed = mine?.filter(({ isDeleted }) => isDeleted);
  const waiting = mine?.filter(
    (photo) => !photo.imageUrl && !photo.isSent && !photo.isDeleted && !isIn(answer, photo),
  );
  return [
    ...(answer ?? []).map((photo) => (isIn(removed, photo) ? { ...photo, isDeleted: true } : photo)),
    ...(waiting ?? []),
  ];
}

function keepItem(answer: Item, mine: Item | undefined, versions: readonly (Item | undefined)[]): Item {
  if (!mine) return answer;
  // `||`: an unrated item may have the status 0, and one without a comment an empty text.
  const isChanged = (field: 'status' | 'comments') =>
    versions.some((item) => (item?.[field] || undefined) !== (mine[field] || undefined));
  return {
    ...answer,
    ...(isChanged('status') && { status: mine.status }),
    ...(isChanged('comments') && { comments: mine.comments }),
    images: keepPhotos(answer.images, mine.images),
  };
}

/**
 * Lays over the service's answer what the resident changed: ratings, comments, photos, added and removed rooms. `versions`
 * are the rooms as the service may have had them before. There are two while nobody knows whether a save has arrived: then
 * the resident's choice counts unless it is the same in both.
 */
export function keepUnsaved(answer: Rooms, mine: Rooms, versions: readonly Rooms[]): ChecklistRoom[] {
  const isSaved = ({ next_level }: ChecklistRoom) => next_level.some(({ residentRoomId }) => residentRoomId);
  const isRemoved = (room: ChecklistRoom) =>
    !isSaved(room) &&
    !findRoom(mine, room.category) &&
    versions.some((rooms) => findRoom(rooms, room.category));
  const isAdded = ({ category }: ChecklistRoom) =>
    !findRoom(answer, category) && !versions.every((rooms) => findRoom(rooms, category));

  function keepRoom(room: ChecklistRoom): ChecklistRoom {
    const myRoom = findRoom(mine, room.category);
    const before = versions.map((rooms) => findRoom(rooms, room.category));
    const items = room.next_level.map((item) => {
      const find = (one: ChecklistRoom | undefined) => findItem(one, item.attributeName);
      return keepItem(item, find(myRoom), before.map(find));
    });
    return { ...room, opened: myRoom?.opened ?? room.opened, next_level: items };
  }
  return [...answer.filter((room) => !isRemoved(room)).map(keepRoom), ...mine.filter(isAdded)];
}
