import type { ChecklistAttribute } from '@core/api/types';
import type { AppAction } from '@/store/state';
import type { Draft, Rooms } from './actions';
import { editItem } from './editItem';
import { isFine } from './items';
import { isNameTaken } from './names';
import type { ChecklistRoom } from './readRooms';

const withoutRoom = (rooms: Rooms, name: string) => rooms.filter(({ category }) => category !== name);

/** Also forgets a removed room of the same name. Otherwise the new one would count as removed. */
function addRoom(draft: Draft, room: ChecklistRoom): Draft {
  const { rooms, known, sent } = draft;
  const name = room.category;
  if (isNameTaken(rooms, name)) return draft;
  return {
    ...draft,
    rooms: [...rooms, room],
    known: withoutRoom(known, name),
    sent: sent && withoutRoom(sent, name),
  };
}

/** Comments and photos of Good and NA items are kept until the save, in case the resident changes the rating back. */
const dropUnsaved = (item: ChecklistAttribute) =>
  isFine(item) ? { ...item, comments: '', images: [] } : item;

function changeRooms(rooms: Rooms, action: AppAction): Rooms {
  switch (action.type) {
    case 'ROOM_REMOVED':
      return withoutRoom(rooms, action.roomName);
    case 'ALL_SAVED':
      return rooms.map((room) => ({ ...room, next_level: room.next_level.map(dropUnsaved) }));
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

export function draftReducer(draft: Draft | undefined, action: AppAction): Draft | undefined {
  if (action.type === 'FETCH_ROOMS_SUCCESS') return action.payload;
  if (!draft) return undefined;
  if (action.type === 'FETCH_NEW_ROOM_SUCCESS') return addRoom(draft, action.payload);
  if (action.type === 'ROOMS_SENT') return { ...draft, sent: action.sent };
  if (action.type === 'ROOMS_TAKEN') return { ...draft, known: draft.sent ?? draft.known, sent: undefined };
  const rooms = changeRooms(draft.rooms, action);
  return rooms === draft.rooms ? draft : { ...draft, rooms };
}
