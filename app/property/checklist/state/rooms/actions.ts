import type { Id } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { ItemEdit } from './editItem';
import type { ChecklistRoom } from './readRooms';

export type Rooms = readonly ChecklistRoom[];

/** The rooms with the resident's unsaved edits. */
export type Draft = {
  /** As the resident sees them. */
  rooms: Rooms;
  /** As the service last returned them, or accepted them. */
  known: Rooms;
  /** Set while a save has no answer: the service then has either these or `known`. */
  sent?: Rooms;
  /** A draft of another home is ignored: the resident may have moved or switched accounts. */
  unitId: Id;
};

export const inspectionAction = {
  ...createFetchActions<'ROOMS', Draft>('ROOMS'),
  /** Adds a room with the items of its category. */
  ...createFetchActions<'NEW_ROOM', ChecklistRoom, { name: string; categoryId: Id }>('NEW_ROOM'),
  removeRoom: (roomName: string) => ({ type: 'REMOVE_ROOM', roomName }) as const,
  roomRemoved: (roomName: string) => ({ type: 'ROOM_REMOVED', roomName }) as const,
  openRoom: (roomName: string, isOpen: boolean) => ({ type: 'OPEN_ROOM', roomName, isOpen }) as const,
  openOnlyRoom: (roomName: string) => ({ type: 'OPEN_ONLY_ROOM', roomName }) as const,
  editItem: (roomName: string, itemName: string, edit: ItemEdit) =>
    ({ type: 'EDIT_ROOM_ITEM', roomName, itemName, edit }) as const,
  /**
   * `isFinished`: opens the summary. Otherwise the portal opens, and a message names the due date, unless it is empty.
   */
  saveRooms: (isFinished: boolean, dueDate: string) => ({ type: 'SAVE_ROOMS', isFinished, dueDate }) as const,
  roomsSent: (sent: Rooms) => ({ type: 'ROOMS_SENT', sent }) as const,
  /** The service has accepted the rooms that were sent. Their photos follow. */
  roomsTaken: () => ({ type: 'ROOMS_TAKEN' }) as const,
  allSaved: () => ({ type: 'ALL_SAVED' }) as const,
};
export type InspectionAction = ActionsOf<typeof inspectionAction>;
