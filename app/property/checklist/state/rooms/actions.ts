import type { Id } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { ItemEdit } from './editItem';
import type { ChecklistRoom } from './readRooms';

export type Rooms = readonly ChecklistRoom[];

/** The rooms with what the resident said of them, kept until they are saved. */
export type Draft = {
  /** As the resident sees them. */
  rooms: Rooms;
  /** As the service had them when it last answered. */
  known: Rooms;
  /** As they were last sent. Until the service answers, it may have these or the known ones. */
  sent?: Rooms;
  /** The home that the rooms are in: after a restart the resident may have another one. */
  unitId: Id;
};

export const inspectionAction = {
  ...createFetchActions<'ROOMS', Draft>('ROOMS'),
  /** A new room of a kind, with what is to be looked at in such a room. */
  ...createFetchActions<'NEW_ROOM', ChecklistRoom, { name: string; categoryId: Id }>('NEW_ROOM'),
  removeRoom: (roomName: string) => ({ type: 'REMOVE_ROOM', roomName }) as const,
  roomRemoved: (roomName: string) => ({ type: 'ROOM_REMOVED', roomName }) as const,
  openRoom: (roomName: string, isOpen: boolean) => ({ type: 'OPEN_ROOM', roomName, isOpen }) as const,
  openOnlyRoom: (roomName: string) => ({ type: 'OPEN_ONLY_ROOM', roomName }) as const,
  editItem: (roomName: string, itemName: string, edit: ItemEdit) =>
    ({ type: 'EDIT_ROOM_ITEM', roomName, itemName, edit }) as const,
  /** `isFinished`: the summary follows. Otherwise the resident is told until when they may come back. */
  saveRooms: (isFinished: boolean, dueDate: string) => ({ type: 'SAVE_ROOMS', isFinished, dueDate }) as const,
  roomsSent: (sent: Rooms) => ({ type: 'ROOMS_SENT', sent }) as const,
  /** The service has taken them. Their photos follow. */
  roomsTaken: () => ({ type: 'ROOMS_TAKEN' }) as const,
  allSaved: () => ({ type: 'ALL_SAVED' }) as const,
};
export type InspectionAction = ActionsOf<typeof inspectionAction>;
