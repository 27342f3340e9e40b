import type { Id } from '@core/api/types';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import { editItem } from './editItem';
import { isNameTaken } from './names';
import type { ChecklistRoom } from './readRooms';
import type { HandInAction } from '../handIn/actions';
import type { InspectionAction } from './actions';
import { restorePhotos } from './restorePhotos';

declare module '@/store/state' {
  interface RootState {
    inspection: InspectionState;
  }
  interface SliceActions {
    inspection: InspectionAction | HandInAction;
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
  /** What the service has of a checklist that is being handed in. */
  acceptedSteps: readonly string[];
};

const initialState: InspectionState = { known: [], isUnsure: false, acceptedSteps: [] };

function changeRooms(rooms: Rooms, action: InspectionAction | HandInAction): Rooms {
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

function reducer(state = initialState, action: InspectionAction | HandInAction): InspectionState {
  if (action.type === 'ACCEPT_CHECKLIST_STEP')
    return { ...state, acceptedSteps: [...state.acceptedSteps, action.step] };
  if (action.type === 'END_CHECKLIST_STEPS') return { ...state, acceptedSteps: [] };
  if (action.type === 'FETCH_ROOMS_SUCCESS') return { ...state, ...action.payload };
  if (action.type === 'CHANGE_INSPECTION') return { ...state, ...action.change };
  const rooms = state.rooms && changeRooms(state.rooms, action);
  return rooms === state.rooms ? state : { ...state, rooms };
}

export const inspectionReducer = withPersist<InspectionState>({
  key: 'inspection',
  storage,
  keep: ['rooms', 'known', 'isUnsure', 'unitId'],
  leaveOut: { rooms: ['base64'], known: ['base64'] },
  restore: async ({ rooms, ...stored }) => ({ ...stored, rooms: await restorePhotos(rooms) }),
  throttle: 1000, // a comment is changed with each letter
})(clearedAtSignOut(reducer));
