import type { Id, LockCode, LockCodeInfo, LockCodePermission } from '@core/api/types';
import { createFetchActions, createUpdateActions } from '@core/store/actionCreator';

const fetching = createFetchActions<'LOCK_CODES', undefined, { id: Id }>('LOCK_CODES');
const { updateLockCodesSyncStart, updateLockCodesSyncSuccess } = createUpdateActions<
  'LOCK_CODES_SYNC',
  undefined
>('LOCK_CODES_SYNC');

/** Part of `devicesAction`. `id` is the lock's; codes that are being created have a temporary `codeId`. */
export const lockCodesAction = {
  ...fetching,
  fetchLockCodes: (id: Id) => fetching.fetchLockCodes({ id }),
  saveCodes: (id: Id, codes: LockCode[]) => ({ type: 'SAVE_CODES', id, codes }) as const,
  savePermissions: (payload: LockCodePermission[]) => ({ type: 'SAVE_PERMISSIONS', payload }) as const,
  resyncCodes: (id: Id) => ({ type: 'RESYNC_CODES', id }) as const,
  updateLockCodesSyncStart,
  updateLockCodesSyncSuccess,

  createCode: (code: { id: Id; codeValue: string; codeType: string }) =>
    ({ type: 'CREATE_CODE', ...code }) as const,
  createCodeStart: (id: Id, codeId: Id, codeType: string) =>
    ({ type: 'CREATE_CODE_START', id, codeId, codeType }) as const,
  createCodeSuccess: (id: Id, codeId: Id, codeInfo: LockCodeInfo) =>
    ({ type: 'CREATE_CODE_SUCCESS', id, codeId, codeInfo }) as const,
  createCodeError: (id: Id, codeId: Id) => ({ type: 'CREATE_CODE_ERROR', id, codeId }) as const,

  editCode: (id: Id, codeId: Id, codeValue: string) =>
    ({ type: 'EDIT_CODE', id, codeId, codeValue }) as const,
  editCodeStart: (id: Id, codeId: Id) => ({ type: 'EDIT_CODE_START', id, codeId }) as const,
  editCodeSuccess: (id: Id, codeId: Id, codeInfo: LockCodeInfo) =>
    ({ type: 'EDIT_CODE_SUCCESS', id, codeId, codeInfo }) as const,
  editCodeError: (id: Id, codeId: Id) => ({ type: 'EDIT_CODE_ERROR', id, codeId }) as const,

  /** `expiration`: Unix time in seconds. */
  extendCode: (id: Id, codeId: Id, expiration: number) =>
    ({ type: 'EXTEND_CODE', id, codeId, expiration }) as const,
  extendCodeStart: (id: Id, codeId: Id) => ({ type: 'EXTEND_CODE_START', id, codeId }) as const,
  extendCodeSuccess: (id: Id, codeId: Id, codeInfo: LockCodeInfo) =>
    ({ type: 'EXTEND_CODE_SUCCESS', id, codeId, codeInfo }) as const,
  extendCodeError: (id: Id, codeId: Id) => ({ type: 'EXTEND_CODE_ERROR', id, codeId }) as const,

  deleteCode: (id: Id, codeId: Id) => ({ type: 'DELETE_CODE', id, codeId }) as const,
  deleteCodeStart: (id: Id, codeId: Id) => ({ type: 'DELETE_CODE_START', id, codeId }) as const,
  deleteCodeSuccess: (id: Id, codeId: Id) => ({ type: 'DELETE_CODE_SUCCESS', id, codeId }) as const,
  deleteCodeError: (id: Id, codeId: Id) => ({ type: 'DELETE_CODE_ERROR', id, codeId }) as const,
};
