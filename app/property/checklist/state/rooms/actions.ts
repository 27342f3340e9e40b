import type { Id } from '@core/api/types';
import { type ActionsOf, createFetchActions } from '@core/store/actionCreator';
import type { ItemEdit } from './editItem';
import type { ChecklistRoom } from './readRooms';
import type { InspectionState } from './reducer';

export const inspectionAction = {
  ...createFetchActions<'ROOMS', Partial<InspectionState>>('ROOMS'),
  /** A new room of a kind, with what is to be looked at in such a room. */
  ...createFetchActions<'NEW_ROOM', ChecklistRoom, { name: string; categoryId: Id }>('NEW_ROOM'),
  removeRoom: (roomName: string) => ({ type: 'REMOVE_ROOM', roomName }) as const,
  openRoom: (roomName: string, isOpen: boolean) => ({ type: 'OPEN_ROOM', roomName, isOpen }) as const,
  openOnlyRoom: (roomName: string) => ({ type: 'OPEN_ONLY_ROOM', roomName }) as const,
  editItem: (roomName: string, itemName: string, edit: ItemEdit) =>
    ({ type: 'EDIT_ROOM_ITEM', roomName, itemName, edit }) as const,
  /** `isFinished`: the summary follows. Otherwise the resident is told until when he may come back. */
  saveRooms: (isFinished: boolean, dueDate: string) => ({ type: 'SAVE_ROOMS', isFinished, dueDate }) as const,
  changeInspection: (change: Partial<InspectionState>) => ({ type: 'CHANGE_INSPECTION', change }) as const,
};
export type InspectionAction = ActionsOf<typeof inspectionAction>;
