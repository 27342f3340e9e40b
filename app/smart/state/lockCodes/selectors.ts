import { weakMapMemoize } from 'reselect';
import type { Id, LockCode, LockCodePermission } from '@core/api/types';
import {
  createHasFailedSelector,
  createIsFetchingSelector,
  createIsUpdatingSelector,
} from '@core/store/status';
import { sameId } from '@core/utils/sameId';
import type { RootState } from '@/store/state';
import type { LockCodeStatus } from './reducer';

type State = Pick<RootState, 'smart'>;

const noCodes: LockCode[] = [];
const noStatuses: Record<string, LockCodeStatus> = {};

/** Groups the codes by type. Types that the resident may create come first, even without codes: they can be added. */
const group = weakMapMemoize((codes: LockCode[], permissions: LockCodePermission[]) => {
  const types = new Set([...permissions, ...codes].map(({ type }) => type));
  return Array.from(types, (type) => {
    const permission = permissions.find((one) => one.type === type);
    const { create = false, update = false, extend = false, delete: canDelete = false } = permission ?? {};
    return {
      category: type,
      opened: true,
      canAdd: create,
      next_level: codes
        .filter((code) => code.type === type)
        .map(({ id, code, confirmed = false, expiration }) => ({
          id,
          text: code,
          confirmed,
          expiration,
          category: type,
          update,
          extend,
          delete: canDelete,
        })),
    };
  });
});

export type CodeCategory = ReturnType<typeof group>[number];
export type CodeItem = CodeCategory['next_level'][number];

const getLockCodes = ({ smart }: State, lockId: Id) => smart.devices.lockCodes.codes[lockId] ?? noCodes;

export const lockCodesSelector = {
  getLockCodes,
  findLockCode: (state: State, lockId: Id, codeId: Id) =>
    getLockCodes(state, lockId).find(({ id }) => sameId(id, codeId)),
  /** `undefined` until the codes were read. */
  getGroupedLockCodesForLock({ smart }: State, lockId: Id) {
    const { codes, permissions } = smart.devices.lockCodes;
    return codes[lockId] && group(codes[lockId], permissions);
  },
  getLockCodeStatusesForLock: ({ smart }: State, lockId: Id) =>
    smart.devices.lockCodes.statuses[lockId] ?? noStatuses,
  isFetchingLockCodes: createIsFetchingSelector('LOCK_CODES'),
  haveLockCodesFailed: createHasFailedSelector('LOCK_CODES'),
  isResyncingLockCodes: createIsUpdatingSelector('LOCK_CODES_SYNC'),
};
