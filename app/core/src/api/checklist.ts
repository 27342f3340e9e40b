import { buildAPIUrl } from './address';
import { checklist as service, type Token } from './configuration';
import { del, get, getList, post, put } from './http';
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
    token: Token,
    userId: UserId,
    propertyId: Id,
    unitId: Id,
    unitName: string | undefined,
    propertyName: string | undefined,
    checkAndSave: boolean,
  ) => {
    const path = service`/ResidentCheckList/${propertyId}/${userId}/${unitId}`;
    return get<ChecklistInfo>(() => buildAPIUrl(path(), { propertyName, unitName, checkAndSave }), token);
  },
  getMimoChecklistSettingInfo: (token: Token, propertyId: Id) =>
    get<ChecklistSettings>(service`/ChecklistSettings/property/${propertyId}`, token),
  getMimoChecklist: (token: Token, userId: UserId, propertyId: Id, unitId: Id) =>
    get<ChecklistTemplateReply>(
      service`/ResidentCheckListTemplate/property/${propertyId}/${userId}/${unitId}`,
      token,
    ),
  getMimoChecklistCategory: (token: Token) => getList<ChecklistCategory>(service`/CheckListCategory`, token),
  getMimoChecklistCategoryAttribute: (token: Token, categoryId: Id) =>
    get<CategoryTemplate>(service`/CheckListTemplate/Category/${categoryId}`, token),

  saveMimoChecklist: (token: Token, rooms: SavedChecklistRoom[]) =>
    post<SavedChecklistRoom[]>(service`/ResidentCheckListTemplate`, rooms, token),
  uploadMimoChecklistImage: (token: Token, photo: ChecklistPhotoUpload) =>
    put<unknown>(service`/ResidentCheckListImage`, photo, token),
  deleteMimoRoom: (token: Token, residentRoomId: Id, roomName: string) =>
    del<unknown>(service`/ResidentCheckListTemplate/delete/room/${residentRoomId}/${roomName}`, token),

  /** `signature` is a picture's data address, of which the service keeps the content. */
  saveSignature: (token: Token, residentCheckListId: Id, signature: string) =>
    put<{ issues?: string }>(
      service`/ResidentSignature`,
      { eSignature: signature.replace('data:image/png;base64,', ''), residentCheckListId },
      token,
    ),
  submitTermsCondition: (token: Token, residentCheckListId: Id) =>
    post<unknown>(service`/ResidentCheckList/${residentCheckListId}/TermsAndConditions`, null, token),
  updateChecklistStatus: (
    token: Token,
    residentCheckListId: Id,
    moveInChecklistContact: string | undefined,
    residentName: string,
  ) =>
    put<unknown>(
      service`/ResidentCheckList`,
      { residentCheckListId, moveInChecklistContact, residentName },
      token,
    ),

  saveIntegratedWo: (token: Token, answer: IntegratedWorkOrderAnswer) =>
    post<unknown>(service`/ResidentIntegratedWOQuestions`, answer, token),
  submitWorkOrderMimo: (token: Token, answers: StandaloneWorkOrderAnswers) =>
    post<unknown>(service`/ResidentStandAloneWOQuestions`, answers, token),
};
