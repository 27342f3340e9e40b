import type { ChecklistAttribute, ChecklistTemplateReply, SavedChecklistRoom } from '@core/api/types';
import { ownRecord } from '../api/people';
import { ownProperty } from '../api/properties';
import { isRecord, textOf, type Fields } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { keepPicture } from '../uploads';

const roomsOf = ({ user, world }: UserCall) => world.state.inspected_rooms[user.id] ?? [];
const itemsOf = (rooms: readonly SavedChecklistRoom[]) =>
  rooms.flatMap(({ residentRoomCheckListInfo }) => residentRoomCheckListInfo);

/** Rooms, items and photos of all residents share one sequence of ids. */
function createIds(call: UserCall) {
  const items = itemsOf(Object.values(call.world.state.inspected_rooms).flat());
  const used = items.flatMap(({ id, residentRoomId, images }) => [
    id,
    residentRoomId,
    ...(images ?? []).map((image) => image.id),
  ]);
  let last = Math.max(9000, ...used.map((id) => Number(id ?? 0)));
  return () => ++last;
}

const isNamed = (value: unknown): value is Fields & { roomName: string } =>
  isRecord(value) && textOf(value.roomName) !== '';
const isItem = (value: unknown): value is ChecklistAttribute =>
  isRecord(value) && textOf(value.attributeName) !== '';

/** Creates items without an `id`, and a room for items without a `residentRoomId`: sent twice, they exist twice. */
function saveRoom(call: UserCall, given: Fields & { roomName: string }, nextId: () => number) {
  const rooms = roomsOf(call);
  const { residentRoomCheckListInfo: list, ...fields } = given;
  const items = Array.isArray(list) ? list.filter(isItem) : [];
  const residentRoomId = items.find((item) => item.residentRoomId)?.residentRoomId ?? nextId();
  const before = rooms.find((room) =>
    room.residentRoomCheckListInfo.some((item) => item.residentRoomId === residentRoomId),
  );
  const stored = before?.residentRoomCheckListInfo ?? [];
  const saved = items.map((item) => {
    const old = stored.find(({ id }) => id === item.id);
    return { ...item, id: item.id ?? nextId(), residentRoomId, images: old?.images ?? [] };
  });
  const others = stored.filter(({ id }) => !saved.some((item) => item.id === id));
  const room = { ...fields, residentRoomCheckListInfo: [...others, ...saved] };
  if (before) return Object.assign(before, room);
  rooms.push(room);
  return room;
}

function begin({ user, world }: UserCall) {
  const { checklists, inspected_rooms } = world.state;
  inspected_rooms[user.id] ??= [];
  const info = checklists[user.id];
  if (info?.checklistStatus === 'Not Started') info.checklistStatus = 'In Progress';
}

function changePhoto(call: UserCall) {
  const { photo, photoId, photoName, isDeleted, residentRoomCheckListId } = call.body;
  const item = itemsOf(roomsOf(call)).find(({ id }) => String(id) === textOf(residentRoomCheckListId));
  if (!item) throw new Refusal(404, 'There is no such item.', 'not_found');
  const images = item.images ?? [];
  if (isDeleted === true) {
    item.images = images.filter(({ id }) => String(id) !== textOf(photoId));
    return;
  }
  const id = createIds(call)();
  const imageUrl = keepPicture(call.world, readPicture(textOf(photo)));
  item.images = [...images, { id, imageUrl, fileName: textOf(photoName) || `${id}.jpg` }];
}

const beginnings = { iVBOR: 'image/png', '/9j/': 'image/jpeg', R0lG: 'image/gif', UklG: 'image/webp' };

/** Photos are sent as Base64 without their type. */
function readPicture(base64: string) {
  const [, type = ''] = Object.entries(beginnings).find(([beginning]) => base64.startsWith(beginning)) ?? [];
  return { name: 'photo', type, data: Buffer.from(base64, 'base64') };
}

export const roomRoutes = [
  /** The saved rooms or, before the first save, the template. */
  resident.get(
    '/ResidentCheckListTemplate/property/:property/:user/:unit',
    (call, propertyId, userId): ChecklistTemplateReply => {
      ownProperty(call, propertyId);
      const { checklists, first_rooms, inspected_rooms, room_templates } = call.world.state;
      const { id } = ownRecord(call, userId);
      const saved = inspected_rooms[id];
      if (saved) return { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: saved };
      return {
        isResidentCheckListTemplateSaved: false,
        checkListTemplateData: room_templates.filter((room) => first_rooms.includes(Number(room.id))),
        residentCheckListInfo: checklists[id]?.id ? { id: checklists[id].id } : undefined,
      };
    },
  ),

  resident.get('/CheckListCategory', (call) => call.world.state.room_categories),

  resident.get('/CheckListTemplate/Category/:category', (call, categoryId) => {
    const template = call.world.state.room_templates.find(({ id }) => String(id) === categoryId);
    if (!template) throw new Refusal(404, 'There is no such kind of room.', 'not_found');
    return { ...template, id: `template ${categoryId}` }; // not the category's
  }),

  resident.post('/ResidentCheckListTemplate', (call) => {
    const rooms = call.list.filter(isNamed);
    if (rooms.length !== call.list.length) throw new Refusal(422, 'A room has no name.', 'blank');
    begin(call);
    const nextId = createIds(call);
    return rooms.map((room) => saveRoom(call, room, nextId));
  }),

  resident.put('/ResidentCheckListImage', changePhoto),

  resident.delete('/ResidentCheckListTemplate/delete/room/:room/:name', (call, roomId, name) => {
    const rooms = roomsOf(call);
    const place = rooms.findIndex(
      ({ roomName, residentRoomCheckListInfo: items }) =>
        roomName === name && items.some(({ residentRoomId }) => String(residentRoomId) === roomId),
    );
    if (place < 0) throw new Refusal(404, 'There is no such room.', 'not_found');
    rooms.splice(place, 1);
  }),
];
