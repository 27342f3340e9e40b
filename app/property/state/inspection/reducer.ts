import type { Id } from '@core/api/types';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import { editItem } from '../../checklist/rooms/editItem';
import { isNameTaken } from '../../checklist/rooms/names';
import type { ChecklistRoom } from '../../checklist/rooms/readRooms';
import type { InspectionAction } from './actions';
import { restorePhotos } from './restorePhotos';

declare module '@/store/state' {
  interface RootState {
    inspection: InspectionState;
  }
  interface SliceActions {
    inspection: InspectionAction;
  }
}

type Rooms = readonly ChecklistRoom[];

/** The rooms of the move-in inspection. What wasn't saved is kept for the next visit, and ends with the sign-out. */
export type InspectionState = {
  /** As the resident sees them; absent until they have been read. */
  rooms?: Rooms;
  /** As the service had them when it was last asked. */
  known: Rooms;
  /** A request failed: the service may have done what it asked for. */
  isUnsure: boolean;
  /** The home that these rooms are in: after a restart the resident may have another one. */
  unitId?: Id;
};

const initialState: InspectionState = { known: [], isUnsure: false };

function changeRooms(rooms: Rooms, action: InspectionAction): Rooms {
  switch (action.type) {
    case 'FETCH_NEW_ROOM_SUCCESS':
      return isNameTaken(rooms, action.payload.category) ? rooms : [...rooms, action.payload];
    case 'OPEN_ROOM':
      return rooms.map((room) =>
        room.category === action.roomName ? { ...room, opened: action.isOpen } : room,
      );
    case 'OPEN_ONLY_ROOM':
      return rooms.map((room) => ({ ...room, opened: room.category === action.roomName }));
    case 'EDIT_ROOM_ITEM':
      return rooms.map((room) => {
        if (room.category !== action.roomName) return room;
        const items = room.next_level.map((item) =>
          item.attributeName === action.itemName ? editItem(item, action.edit) : item,
        );
        return { ...room, next_level: items };
      });
    default:
      return rooms;
  }
}

function reducer(state = initialState, action: InspectionAction): InspectionState {
  if (action.type === 'FETCH_ROOMS_SUCCESS') return action.payload;
  if (action.type === 'CHANGE_INSPECTION') return { ...state, ...action.change };
  const rooms = state.rooms && changeRooms(state.rooms, action);
  return rooms === state.rooms ? state : { ...state, rooms };
}

export const inspectionReducer = withPersist<InspectionState>({
  key: 'inspection',
  storage,
  keep: ['rooms', 'known', 'isUnsure', 'unitId'],
  leaveOut: { rooms: ['base64'], known: ['base64'] },
  restore: async ({ rooms, ...stored }) => ({ ...stored, rooms: rooms && (await restorePhotos(rooms)) }),
  throttle: 1000, // a comment is changed with each letter
})(clearedAtSignOut(reducer));
