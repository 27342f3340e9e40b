import {
  date,
  dateOrText,
  flag,
  listOf,
  required,
  number,
  type Infer,
  withDefault,
  record,
  text,
  textOf,
  wholeRecord,
} from '../schema';
import { Id } from './common';

// The move-in checklist. Rooms and attributes may have more fields than these, which are kept and sent back.
export type ChecklistStatus = 'Not Started' | 'In Progress' | 'Completed' | 'Opted Out';

export const ChecklistInfo = record({
  id: Id,
  checklistStatus: textOf<ChecklistStatus>(),
  /** "Yes" once the resident has accepted the terms. */
  tcSignOff: text,
  resetChecklistDate: dateOrText,
  checklistSubmittedDate: date,
});
export type ChecklistInfo = Infer<typeof ChecklistInfo>;

export const ChecklistSettings = record({
  event: textOf<'Lease Start Date' | 'Move-in Date'>(),
  /** Days from the event until the checklist is due. */
  daysAfter: number,
  fileContent: text,
  disclosure: text,
});
export type ChecklistSettings = Infer<typeof ChecklistSettings>;

export const ChecklistPhoto = record({
  id: Id,
  imageUrl: text,
  fileName: text,
  /** The resident removed it. */
  isDeleted: flag,
  // Only new photos, which have no id from the service yet, have these fields.
  base64: text,
  uri: text,
  mime: text,
  /** The service has received it. */
  isSent: flag,
});
export type ChecklistPhoto = Infer<typeof ChecklistPhoto>;

export const ChecklistAttribute = wholeRecord({
  id: Id,
  attributeId: Id,
  attributeName: withDefault(text, ''),
  attributeDescription: text,
  /** 1 good, 2 repair, 3 dirty, 4 not applicable; absent or 0: not answered. */
  status: number,
  comments: text,
  images: listOf(ChecklistPhoto),
  residentRoomId: Id,
  roomName: text,
});
export type ChecklistAttribute = Infer<typeof ChecklistAttribute>;

/** A room as the service keeps it. */
export const SavedChecklistRoom = wholeRecord({
  roomName: withDefault(text, ''),
  residentRoomCheckListInfo: withDefault(listOf(ChecklistAttribute), []),
  residentCheckListId: Id,
  categoryId: Id,
});
export type SavedChecklistRoom = Infer<typeof SavedChecklistRoom>;

export const AttributeTemplate = wholeRecord({
  id: required(Id),
  name: withDefault(text, ''),
  description: text,
});
export type AttributeTemplate = Infer<typeof AttributeTemplate>;

/** A kind of room, with the items that a new room of this kind has. */
export const CategoryTemplate = wholeRecord({
  id: required(Id),
  category: withDefault(text, ''),
  next_level: withDefault(listOf(AttributeTemplate), []),
});
export type CategoryTemplate = Infer<typeof CategoryTemplate>;

export const ChecklistCategory = record({ id: required(Id), category: required(text), infoBlurb: text });
export type ChecklistCategory = Infer<typeof ChecklistCategory>;

export const ChecklistTemplateReply = record({
  isResidentCheckListTemplateSaved: flag,
  residentCheckListTemplateData: listOf(SavedChecklistRoom),
  checkListTemplateData: listOf(CategoryTemplate),
  residentCheckListInfo: record({ id: required(Id) }),
});
export type ChecklistTemplateReply = Infer<typeof ChecklistTemplateReply>;

export type ChecklistPhotoUpload = {
  photoId: Id;
  photo: string;
  photoName: string;
  photoUrl: string;
  isDeleted: boolean;
  residentCheckListId: Id;
  residentRoomCheckListId: Id;
};

// The bodies of the two follow-up requests spell it `residentChecklistId`, all others `residentCheckListId`.
export type StandaloneWorkOrderAnswers = {
  residentChecklistId: Id;
  appointmentRequired: 'Yes' | 'No';
  permissionsToEnter: 'Yes' | 'No';
  hasPets: 'Yes' | 'No';
  accessInstructions: string;
  petNotes: string;
};

export type IntegratedWorkOrderAnswer = {
  residentChecklistId: Id;
  optionDisplayName?: string;
  optionName: string;
  optionType?: string;
  selectedAttributeName: string;
  selectedAttributeId: Id;
};
