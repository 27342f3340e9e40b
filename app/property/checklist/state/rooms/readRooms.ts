import type {
  AttributeTemplate,
  CategoryTemplate,
  ChecklistAttribute,
  ChecklistTemplateReply,
  Id,
  SavedChecklistRoom,
} from '@core/api/types';

/** A room as the screens use it. Other fields from the service are kept and sent back. */
export type ChecklistRoom = {
  /** The room's name, unique in the checklist. */
  category: string;
  categoryId?: Id | null;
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

/** Makes an unrated room of a template. */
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

/** The saved rooms or, before the first save, those of the property's template. */
export function readRooms(reply: ChecklistTemplateReply): ChecklistRoom[] {
  if (reply.isResidentCheckListTemplateSaved)
    return (reply.residentCheckListTemplateData ?? []).map(readSavedRoom);
  const checklistId = reply.residentCheckListInfo?.id;
  return (reply.checkListTemplateData ?? []).map((template) => startRoom(template, checklistId));
}
