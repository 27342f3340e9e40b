import type {
  AttributeTemplate,
  CategoryTemplate,
  ChecklistAttribute,
  ChecklistTemplateReply,
  Id,
  SavedChecklistRoom,
} from '@core/api/types';

/** A room as the screens have it. What else the service gave it is kept and sent back. */
export type ChecklistRoom = {
  /** Its name, which no other room has. */
  category: string;
  categoryId?: Id | null;
  /** Of the checklist that the room belongs to. */
  residentCheckListId?: Id | null;
  opened: boolean;
  next_level: readonly ChecklistAttribute[];
} & Record<string, unknown>;

export const readSavedRoom = ({
  roomName,
  residentRoomCheckListInfo,
  ...room
}: SavedChecklistRoom): ChecklistRoom => ({
  ...room,
  category: roomName,
  opened: room.opened === true,
  next_level: residentRoomCheckListInfo,
});

const startItem = (roomName: string, { id, name, description, ...others }: AttributeTemplate) =>
  ({
    attributeId: id,
    attributeName: name,
    attributeDescription: description,
    roomName,
    residentRoomId: null,
    comments: '',
    images: null,
    ...others,
  }) satisfies ChecklistAttribute;

/** A room that nobody has rated yet. */
export const startRoom = (
  { id, category, next_level, ...others }: CategoryTemplate,
  residentCheckListId: Id | undefined,
  name = category,
): ChecklistRoom => ({
  categoryId: id,
  residentCheckListId,
  opened: false,
  ...others,
  category: name,
  next_level: next_level.map((item) => startItem(name, item)),
});

/** The rooms that the resident saved, or those that the property begins with. */
export function readRooms(reply: ChecklistTemplateReply): ChecklistRoom[] {
  if (reply.isResidentCheckListTemplateSaved)
    return (reply.residentCheckListTemplateData ?? []).map(readSavedRoom);
  const checklistId = reply.residentCheckListInfo?.id;
  return (reply.checkListTemplateData ?? []).map((template) => startRoom(template, checklistId));
}
