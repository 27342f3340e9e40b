import { buildAPIUrl, extendAddress } from './address';
import { checklist as service } from './configuration';
import { del, get, getAsItIs, getList, post, put } from './http';
import type {
  CategoryTemplate,
  ChecklistCategory,
  ChecklistInfo,
  ChecklistPhotoUpload,
  ChecklistSettings,
  ChecklistTemplateReply,
  Id,
  IntegratedWorkOrderAnswer,
  SavedChecklistRoom,
  StandaloneWorkOrderAnswers,
} from './types';

type UserId = Id | undefined;

export const checklist = {
  getMimoChecklistInfo: (
    userId: UserId,
    propertyId: Id,
    unitId: Id,
    unitName: string | undefined,
    propertyName: string | undefined,
    checkAndSave: boolean,
  ) => {
    const path = service`/ResidentCheckList/${propertyId}/${userId}/${unitId}`;
    return get<ChecklistInfo>(
      extendAddress(path, (url) => buildAPIUrl(url, { propertyName, unitName, checkAndSave })),
    );
  },
  getMimoChecklistSettingInfo: (propertyId: Id) =>
    get<ChecklistSettings>(service`/ChecklistSettings/property/${propertyId}`),
  getMimoChecklist: (userId: UserId, propertyId: Id, unitId: Id) =>
    getAsItIs<ChecklistTemplateReply>(
      service`/ResidentCheckListTemplate/property/${propertyId}/${userId}/${unitId}`,
    ),
  getMimoChecklistCategory: () => getList<ChecklistCategory>(service`/CheckListCategory`),
  getMimoChecklistCategoryAttribute: (categoryId: Id) =>
    getAsItIs<CategoryTemplate>(service`/CheckListTemplate/Category/${categoryId}`),

  saveMimoChecklist: (rooms: SavedChecklistRoom[]) =>
    post<SavedChecklistRoom[]>(service`/ResidentCheckListTemplate`, rooms),
  uploadMimoChecklistImage: (photo: ChecklistPhotoUpload) =>
    put<unknown>(service`/ResidentCheckListImage`, photo),
  deleteMimoRoom: (residentRoomId: Id, roomName: string) =>
    del<unknown>(service`/ResidentCheckListTemplate/delete/room/${residentRoomId}/${roomName}`),

  /** `signature` is a picture's data address, of which the service keeps the content. */
  saveSignature: (residentCheckListId: Id, signature: string) =>
    put<{ issues?: string }>(service`/ResidentSignature`, {
      eSignature: signature.replace('data:image/png;base64,', ''),
      residentCheckListId,
    }),
  submitTermsCondition: (residentCheckListId: Id) =>
    post<unknown>(service`/ResidentCheckList/${residentCheckListId}/TermsAndConditions`, null),
  updateChecklistStatus: (
    residentCheckListId: Id,
    moveInChecklistContact: string | undefined,
    residentName: string,
  ) =>
    put<unknown>(service`/ResidentCheckList`, { residentCheckListId, moveInChecklistContact, residentName }),

  saveIntegratedWo: (answer: IntegratedWorkOrderAnswer) =>
    post<unknown>(service`/ResidentIntegratedWOQuestions`, answer),
  submitWorkOrderMimo: (answers: StandaloneWorkOrderAnswers) =>
    post<unknown>(service`/ResidentStandAloneWOQuestions`, answers),
};
