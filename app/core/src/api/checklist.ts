import { buildAPIUrl, extendAddress } from './address';
import { checklist as service } from './configuration';
import { get, getList, post, put, send } from './http';
import { listOf, record, text } from './schema';
import {
  CategoryTemplate,
  ChecklistCategory,
  ChecklistInfo,
  type ChecklistPhotoUpload,
  ChecklistSettings,
  ChecklistTemplateReply,
  type Id,
  type IntegratedWorkOrderAnswer,
  SavedChecklistRoom,
  type StandaloneWorkOrderAnswers,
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
    return get(
      ChecklistInfo,
      extendAddress(path, (url) => buildAPIUrl(url, { propertyName, unitName, checkAndSave })),
    );
  },
  getMimoChecklistSettingInfo: (propertyId: Id) =>
    get(ChecklistSettings, service`/ChecklistSettings/property/${propertyId}`),
  getMimoChecklist: (userId: UserId, propertyId: Id, unitId: Id) =>
    get(
      ChecklistTemplateReply,
      service`/ResidentCheckListTemplate/property/${propertyId}/${userId}/${unitId}`,
    ),
  getMimoChecklistCategory: () => getList(ChecklistCategory, service`/CheckListCategory`),
  getMimoChecklistCategoryAttribute: (categoryId: Id) =>
    get(CategoryTemplate, service`/CheckListTemplate/Category/${categoryId}`),

  saveMimoChecklist: (rooms: SavedChecklistRoom[]) =>
    post(listOf(SavedChecklistRoom), service`/ResidentCheckListTemplate`, rooms),
  uploadMimoChecklistImage: (photo: ChecklistPhotoUpload) =>
    send('PUT', service`/ResidentCheckListImage`, photo),
  deleteMimoRoom: (residentRoomId: Id, roomName: string) =>
    send('DELETE', service`/ResidentCheckListTemplate/delete/room/${residentRoomId}/${roomName}`),

  /** `signature` is a PNG picture as a data URL. */
  saveSignature: (residentCheckListId: Id, signature: string) =>
    put(record({ issues: text }), service`/ResidentSignature`, {
      eSignature: signature.replace('data:image/png;base64,', ''),
      residentCheckListId,
    }),
  submitTermsCondition: (residentCheckListId: Id) =>
    send('POST', service`/ResidentCheckList/${residentCheckListId}/TermsAndConditions`, null),
  updateChecklistStatus: (
    residentCheckListId: Id,
    moveInChecklistContact: string | undefined,
    residentName: string,
  ) =>
    send('PUT', service`/ResidentCheckList`, { residentCheckListId, moveInChecklistContact, residentName }),

  saveIntegratedWo: (answer: IntegratedWorkOrderAnswer) =>
    send('POST', service`/ResidentIntegratedWOQuestions`, answer),
  submitWorkOrderMimo: (answers: StandaloneWorkOrderAnswers) =>
    send('POST', service`/ResidentStandAloneWOQuestions`, answers),
};
