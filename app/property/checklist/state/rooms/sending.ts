import type {
  ChecklistAttribute,
  ChecklistPhoto,
  ChecklistPhotoUpload,
  Id,
  SavedChecklistRoom,
} from '@core/api/types';
import type { Rooms } from './actions';
import { isFine } from './items';

/** The body of a save. It has no photos, which are sent one by one. */
export const toSavedRooms = (rooms: Rooms, checklistId: Id): SavedChecklistRoom[] =>
  rooms.map(({ category, next_level, ...room }, roomIdx) => ({
    ...room,
    residentCheckListId: room.residentCheckListId ?? checklistId,
    roomName: category,
    residentRoomCheckListInfo: next_level.map((item, attIdx) => ({
      ...item,
      comments: isFine(item) ? '' : item.comments,
      images: [],
      roomIdx,
      attIdx,
      totalAtts: next_level.length,
    })),
  }));

/** New photos are uploaded, removed ones deleted. Good and NA items keep none. */
function isToBeSent(photo: ChecklistPhoto, item: ChecklistAttribute) {
  const isUnwanted = isFine(item) || !!photo.isDeleted;
  return photo.imageUrl ? isUnwanted : !isUnwanted && !photo.isSent && !!photo.base64;
}

function findRecord(saved: readonly SavedChecklistRoom[], roomName: string, itemName: string): Id {
  const room = saved.find((one) => one.roomName === roomName);
  const record = room?.residentRoomCheckListInfo.find(({ attributeName }) => attributeName === itemName);
  if (!record?.id) throw new Error(`“${itemName}” in “${roomName}” was not saved`);
  return record.id;
}

export type PhotoChange = {
  roomName: string;
  itemName: string;
  photo: ChecklistPhoto;
  upload: ChecklistPhotoUpload;
};

/** The photos to upload or delete. `saved` is the service's answer to the save, which has the items' ids. */
export const getPhotoChanges = (
  rooms: Rooms,
  saved: readonly SavedChecklistRoom[],
  checklistId: Id,
): PhotoChange[] =>
  rooms.flatMap(({ category: roomName, residentCheckListId, next_level }) =>
    next_level.flatMap((item) => {
      const photos = (item.images ?? []).filter((photo) => isToBeSent(photo, item));
      return photos.map((photo) => ({
        roomName,
        itemName: item.attributeName,
        photo,
        upload: {
          photoId: photo.id ?? '',
          photo: photo.base64 ?? '',
          photoName: photo.fileName ?? '',
          photoUrl: photo.imageUrl ?? '',
          isDeleted: !!photo.imageUrl,
          residentCheckListId: residentCheckListId ?? checklistId,
          residentRoomCheckListId: findRecord(saved, roomName, item.attributeName),
        },
      }));
    }),
  );
