import type { ChecklistAttribute, ChecklistPhoto } from '@core/api/types';
import type { Rooms } from './actions';
import { isSamePhoto } from './editItem';
import { isFine, needsAttention } from './items';
import type { ChecklistRoom } from './readRooms';

type Photos = ChecklistAttribute['images'];
type Item = ChecklistAttribute;

// Names of rooms are unique, and names of items are within their room. Ids exist only after the first save.
const findRoom = (rooms: Rooms, name: string) => rooms.find(({ category }) => category === name);
const findItem = (room: ChecklistRoom | undefined, name: string) =>
  room?.next_level.find(({ attributeName }) => attributeName === name);

type Versions = readonly (Item | undefined)[];

/** `||`: an unrated item may have the status 0, and one without a comment an empty text. */
const isSame = (one: Item | undefined, other: Item, field: 'status' | 'comments') =>
  (one?.[field] || undefined) === (other[field] || undefined);
const isChanged = (mine: Item, versions: Versions, field: 'status' | 'comments') =>
  versions.some((item) => !isSame(item, mine, field));

const isIn = (photos: Photos, photo: ChecklistPhoto) => !!photos?.some(isSamePhoto(photo));
const isWaiting = (photo: ChecklistPhoto) => !photo.imageUrl && !photo.isSent && !photo.isDeleted;

/** If an item is rated as fine, none of its photos counts as removed: changing the rating back brings them back. */
function keepPhotos(answer: Photos, mine: Item): Photos {
  const removed = isFine(mine) ? [] : mine.images?.filter(({ isDeleted }) => isDeleted);
  return [
    ...(answer ?? []).map((photo) => (isIn(removed, photo) ? { ...photo, isDeleted: true } : photo)),
    ...(mine.images ?? []).filter((photo) => isWaiting(photo) && !isIn(answer, photo)),
  ];
}

/** Whether the damage was noted on another device and never shown on this one. */
const isUnseenDamage = (answer: Item, mine: Item, versions: Versions) =>
  needsAttention(answer) &&
  !(
    versions.some((item) => isSame(item, answer, 'status') && isSame(item, answer, 'comments')) &&
    (answer.images ?? []).every((photo) => isIn(mine.images, photo))
  );

function keepItem(answer: Item, mine: Item | undefined, versions: Versions): Item {
  if (!mine || (isFine(mine) && isUnseenDamage(answer, mine, versions))) return answer;
  return {
    ...answer,
    ...(isChanged(mine, versions, 'status') && { status: mine.status }),
    ...(isChanged(mine, versions, 'comments') && { comments: mine.comments }),
    images: keepPhotos(answer.images, mine),
  };
}

const isUnsavedDamage = (mine: Item, versions: Versions) =>
  needsAttention(mine) &&
  (isChanged(mine, versions, 'status') ||
    isChanged(mine, versions, 'comments') ||
    !!mine.images?.some(isWaiting));

/** Prepares a room that the service has deleted to be created again. Its uploaded photos were deleted with it. */
const startAnew = (room: ChecklistRoom): ChecklistRoom => ({
  ...room,
  next_level: room.next_level.map((item) => ({
    ...item,
    id: undefined,
    residentRoomId: null,
    images: item.images?.filter(isWaiting),
  })),
});

/**
 * Applies the resident's unsaved changes to the service's answer: ratings, comments, photos, added and removed rooms.
 * `versions` are the rooms as the service may have had them before. There are two while it is unknown whether a save
 * has arrived: then a choice counts as unsaved unless both have it. Changes on one device never remove damage that only
 * another one knows.
 */
export function keepUnsaved(answer: Rooms, mine: Rooms, versions: readonly Rooms[]): ChecklistRoom[] {
  const getVersions = (roomName: string, { attributeName }: Item) =>
    versions.map((rooms) => findItem(findRoom(rooms, roomName), attributeName));
  const isSaved = ({ next_level }: ChecklistRoom) => next_level.some(({ residentRoomId }) => residentRoomId);
  const isRemoved = (room: ChecklistRoom) =>
    !isSaved(room) &&
    !findRoom(mine, room.category) &&
    versions.some((rooms) => findRoom(rooms, room.category));

  function keepRoom(room: ChecklistRoom): ChecklistRoom {
    const myRoom = findRoom(mine, room.category);
    const items = room.next_level.map((item) =>
      keepItem(item, findItem(myRoom, item.attributeName), getVersions(room.category, item)),
    );
    return { ...room, opened: myRoom?.opened ?? room.opened, next_level: items };
  }

  function keepMissing(room: ChecklistRoom): ChecklistRoom[] {
    const { category, next_level } = room;
    if (findRoom(answer, category)) return [];
    if (!versions.every((rooms) => findRoom(rooms, category))) return [room]; // it was added here
    const isMissed = next_level.some((item) => isUnsavedDamage(item, getVersions(category, item)));
    return isMissed ? [startAnew(room)] : [];
  }
  return [...answer.filter((room) => !isRemoved(room)).map(keepRoom), ...mine.flatMap(keepMissing)];
}
