import { combineReducers } from '@core/store/combineReducers';
import type { DeviceEvent, Id, LockCode, LockCodePermission } from '@core/api/types';
import { withPersist } from '@core/store/withPersist';
import { eventCodes } from '@/vocabulary/devices';
import { doorCodeStorage } from '@core/platform/doorCodeStorage';
import { clearedWithHome } from '../clearedWithHome';
import type { DevicesAction } from '../devices/actions';
import { add, addWaiting, confirm, remove, update, withoutWaiting } from './codes';

/** Empty when no change is under way. */
export type LockCodeStatus = 'creating' | 'updating' | 'deleting' | '';
type Statuses = Record<string, Record<string, LockCodeStatus>>;
type Codes = Record<string, LockCode[]>;

/** `statuses` and `codes` are by lock id. */
export type LockCodesState = { statuses: Statuses; permissions: LockCodePermission[]; codes: Codes };

const setStatus = (statuses: Statuses, lockId: Id, codeId: Id, status: LockCodeStatus): Statuses => ({
  ...statuses,
  [lockId]: { ...statuses[lockId], [codeId]: status },
});

function statuses(state: Statuses = {}, action: DevicesAction): Statuses {
  switch (action.type) {
    case 'CREATE_CODE_START':
      return setStatus(state, action.id, action.codeId, 'creating');
    case 'EDIT_CODE_START':
    case 'EXTEND_CODE_START':
      return setStatus(state, action.id, action.codeId, 'updating');
    case 'DELETE_CODE_START':
      return setStatus(state, action.id, action.codeId, 'deleting');
    case 'CREATE_CODE_SUCCESS':
    case 'CREATE_CODE_ERROR':
    case 'EDIT_CODE_SUCCESS':
    case 'EDIT_CODE_ERROR':
    case 'EXTEND_CODE_SUCCESS':
    case 'EXTEND_CODE_ERROR':
    case 'DELETE_CODE_SUCCESS':
    case 'DELETE_CODE_ERROR':
      return setStatus(state, action.id, action.codeId, '');
    default:
      return state;
  }
}

/** Codes that weren't read yet stay unknown: a new one alone would look like all of them. */
function changeLock(codes: Codes, lockId: Id, change: (codes: LockCode[]) => LockCode[]): Codes {
  const known = codes[lockId];
  return known ? { ...codes, [lockId]: change(known) } : codes;
}

function onEvent(codes: Codes, { event_code, device_id, meta_data }: DeviceEvent): Codes {
  const codeId = meta_data?.resource_code_id;
  if (meta_data === undefined || codeId === undefined) return codes;
  if (event_code === eventCodes.LOCK_CODE_DELETED)
    return Object.fromEntries(Object.entries(codes).map(([lock, list]) => [lock, remove(list, codeId)]));
  if (device_id === undefined) return codes;
  switch (event_code) {
    case eventCodes.LOCK_CODE_CREATED:
      return changeLock(codes, device_id, (list) => add(list, meta_data));
    case eventCodes.LOCK_CODE_UPDATED:
      return changeLock(codes, device_id, (list) => update(list, codeId, meta_data));
    default:
      return codes;
  }
}

function codes(state: Codes = {}, action: DevicesAction): Codes {
  switch (action.type) {
    case 'SAVE_CODES':
      return { ...state, [action.id]: action.codes };
    case 'CREATE_CODE_START':
      return changeLock(state, action.id, (list) => addWaiting(list, action.codeId, action.codeType));
    case 'CREATE_CODE_SUCCESS':
      return changeLock(state, action.id, (list) => confirm(list, action.codeId, action.codeInfo));
    case 'EDIT_CODE_SUCCESS':
    case 'EXTEND_CODE_SUCCESS':
      return changeLock(state, action.id, (list) => update(list, action.codeId, action.codeInfo));
    case 'CREATE_CODE_ERROR':
    case 'DELETE_CODE_SUCCESS':
      return changeLock(state, action.id, (list) => remove(list, action.codeId));
    case 'DEVICE_UPDATE':
      return onEvent(state, action.event);
    default:
      return state;
  }
}

const permissions = (state: LockCodePermission[] = [], action: DevicesAction): LockCodePermission[] =>
  action.type === 'SAVE_PERMISSIONS' ? action.payload : state;

export const lockCodesReducer = withPersist<LockCodesState>({
  key: 'lockCodes',
  storage: doorCodeStorage,
  keep: ['permissions', 'codes'],
  restore: async ({ codes = {}, ...stored }) => ({ ...stored, codes: withoutWaiting(codes) }),
})(
  combineReducers({
    statuses: clearedWithHome(statuses),
    permissions: clearedWithHome(permissions),
    codes: clearedWithHome(codes),
  }),
);
