import type { Id } from './common';

// The move-in checklist. Rooms and attributes may carry more than is named here; it is kept and sent back.
type Others = Record<string, unknown>;

export type ChecklistStatus = 'Not Started' | 'In Progress' | 'Completed' | 'Opted Out';
export type ChecklistInfo = {
  id?: Id | null;
  checklistStatus?: ChecklistStatus;
  /** "Yes" once the resident has accepted the terms. */
  tcSignOff?: string;
  resetChecklistDate?: string | null;
  checklistSubmittedDate?: string;
};

export type ChecklistSettings = {
  event?: 'Lease Start Date' | 'Move-in Date';
  /** From that date to the day when the checklist is due. */
  daysAfter?: number;
  fileContent?: string;
  disclosure?: string;
};

export type ChecklistPhoto = {
  id?: Id;
  imageUrl?: string;
  fileName?: string;
  /** The resident removed it. */
  isDeleted?: boolean;
  // Only a new one has these, which the service doesn't know by an id yet.
  base64?: string;
  uri?: string;
  mime?: string;
  /** The service has taken it. */
  isSent?: boolean;
};

export type ChecklistAttribute = {
  id?: Id;
  attributeId?: Id;
  attributeName: string;
  attributeDescription?: string;
  /** 1 good, 2 repair, 3 dirty, 4 not applicable; absent or 0: not answered. */
  status?: number;
  comments?: string | null;
  images?: ChecklistPhoto[] | null;
  residentRoomId?: Id | null;
  roomName?: string;
} & Others;

/** A room as the service keeps it. */
export type SavedChecklistRoom = {
  roomName: string;
  residentRoomCheckListInfo: ChecklistAttribute[];
  residentCheckListId?: Id;
  categoryId?: Id;
} & Others;

export type AttributeTemplate = { id: Id; name: string; description?: string } & Others;
/** What a new room of a kind starts with. */
export type CategoryTemplate = { id: Id; category: string; next_level: AttributeTemplate[] } & Others;
export type ChecklistCategory = { id: Id; category: string; infoBlurb?: string };

export type ChecklistTemplateReply = {
  isResidentCheckListTemplateSaved?: boolean;
  residentCheckListTemplateData?: SavedChecklistRoom[];
  checkListTemplateData?: CategoryTemplate[];
  residentCheckListInfo?: { id: Id };
};

export type ChecklistPhotoUpload = {
  photoId: Id;
  photo: string;
  photoName: string;
  photoUrl: string;
  isDeleted: boolean;
  residentCheckListId: Id;
  residentRoomCheckListId: Id;
};

// The two follow-up bodies spell the id with a small "l"; all others don't.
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
