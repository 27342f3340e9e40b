import { api, ApiError, isUncertain } from '@core/api';
import { type Id, type LockCode, LockCodeInfo, LockCodes } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { id as ids } from '@core/utils/id';
import { messages } from '@core/utils/messages';
import { sameId } from '@core/utils/sameId';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import {
  type ActionOf,
  call,
  delay,
  fork,
  isQuiet,
  put,
  race,
  type Routine,
  select,
  take,
  takeEvery,
  takeLatest,
} from '@/store/effects';
import { answer } from '@/store/message/answer';
import type { AppAction, RootState } from '@/store/state';
import { requireUnitId } from '@/store/unit/requireUnitId';
import { appMessages } from '@/vocabulary/appMessages';
import { commands } from '@/vocabulary/hubCommands';
import { devicesAction } from '../devices/actions';
import { devicesSelector } from '../devices/selectors';
import { pushToHub, sendCommandAndWait } from '../hub/commands';

const log = createLoggerWithTag('LockCodes');

/** How long to wait for the lock's codes after a change got no answer. */
const LOCK_LIMIT_MS = 10_000;

/** A question to the lock may itself end the connection, whose return makes the app ask again. */
const AFTER_FAILURE_MS = 5000;

function readInfo(result: unknown): LockCodeInfo {
  const info = LockCodeInfo(result);
  if (!info) throw new ApiError('The hub did not confirm the code');
  return info;
}

const getAddress = (lockId: Id) => select((state) => devicesSelector.getLock(state, lockId).identifier);

type Change = {
  start: AppAction;
  ask: Routine<AppAction>;
  /** Ends the status that `start` set. The codes stay as the lock last reported them. */
  error: AppAction;
  explain: (error: unknown) => string;
  /** Whether the lock's codes show the change. */
  isDone: (codes: readonly LockCode[]) => boolean;
};

/** Returns whether the lock has the change, or `undefined` if the lock couldn't tell. */
function* askLock(lockId: Id, isDone: Change['isDone']) {
  const isThere = (state: RootState) => isDone(devicesSelector.getLockCodes(state, lockId));
  try {
    yield* call(getLockCodesViaSocket, lockId);
    return yield* select(isThere);
  } catch (error) {
    log('The codes could not be read again', error);
    return (yield* select(isThere)) || undefined; // the hub may have sent an event meanwhile
  }
}

/**
 * The hub also sends an event about the change, often before its answer. A new device list means that the phone was
 * offline and may have missed both, so the lock is asked.
 */
function* untilDone(lockId: Id, isDone: Change['isDone']) {
  while (true) {
    const { type } = yield* take(['DEVICE_UPDATE', 'FETCH_DEVICES_SUCCESS']);
    const codes = yield* select(devicesSelector.getLockCodes, lockId);
    if (type === 'DEVICE_UPDATE' ? isDone(codes) : yield* call(askLock, lockId, isDone)) return true;
  }
}

/**
 * The code's row shows a status until the hub has answered. When there is no answer, the lock's codes are read to find
 * out whether the change was made.
 */
function* changeCode(lockId: Id, { start, ask, error, explain, isDone }: Change) {
  yield* put(start);
  try {
    const { success } = yield* race({
      success: call(ask),
      isDone: call(untilDone, lockId, isDone),
    });
    yield* put(success ?? error);
  } catch (failure) {
    const [wasDone] = isUncertain(failure)
      ? yield* race([call(askLock, lockId, isDone), delay(LOCK_LIMIT_MS)])
      : [false];
    yield* put(error);
    if (!wasDone) yield* answer(wasDone === undefined ? appMessages.mayHaveBeenDone : explain(failure));
  }
}

function* createCode({ id, codeValue: code, codeType: type }: ActionOf<'CREATE_CODE'>) {
  const temporaryId = ids.generateId();
  const before = yield* select(devicesSelector.getLockCodes, id);
  yield* changeCode(id, {
    start: devicesAction.createCodeStart(id, temporaryId, type),
    *ask() {
      const lock = yield* getAddress(id);
      const unitId = yield* call(requireUnitId);
      const result = yield* sendCommandAndWait(commands.lock.createCode(lock, { code, type, unitId }));
      return devicesAction.createCodeSuccess(id, temporaryId, readInfo(result));
    },
    error: devicesAction.createCodeError(id, temporaryId),
    explain: messages.failedToCreateCode,
    isDone: (codes) =>
      codes.some((one) => one.code === code && !before.some((known) => sameId(known.id, one.id))),
  });
}

function* editCode({ id, codeId, codeValue }: ActionOf<'EDIT_CODE'>) {
  yield* changeCode(id, {
    start: devicesAction.editCodeStart(id, codeId),
    *ask() {
      const lock = yield* getAddress(id);
      const result = yield* sendCommandAndWait(commands.lock.editCode(lock, codeId, codeValue));
      return devicesAction.editCodeSuccess(id, codeId, readInfo(result));
    },
    error: devicesAction.editCodeError(id, codeId),
    explain: messages.failedToEditCode,
    isDone: (codes) => codes.some((code) => sameId(code.id, codeId) && code.code === codeValue),
  });
}

function* extendCode({ id, codeId, expiration }: ActionOf<'EXTEND_CODE'>) {
  yield* changeCode(id, {
    start: devicesAction.extendCodeStart(id, codeId),
    *ask() {
      const lock = yield* getAddress(id);
      const result = yield* sendCommandAndWait(commands.lock.extendCode(lock, codeId, expiration));
      return devicesAction.extendCodeSuccess(id, codeId, readInfo(result));
    },
    error: devicesAction.extendCodeError(id, codeId),
    explain: messages.failedToExtendCode,
    isDone: (codes) => codes.some((code) => sameId(code.id, codeId) && code.expiration === expiration),
  });
}

function* deleteCode({ id, codeId }: ActionOf<'DELETE_CODE'>) {
  yield* changeCode(id, {
    start: devicesAction.deleteCodeStart(id, codeId),
    *ask() {
      const lock = yield* getAddress(id);
      yield* sendCommandAndWait(commands.lock.deleteCode(lock, codeId), 'processed');
      return devicesAction.deleteCodeSuccess(id, codeId);
    },
    error: devicesAction.deleteCodeError(id, codeId),
    explain: messages.failedToDeleteCode,
    isDone: (codes) => !codes.some((code) => sameId(code.id, codeId)),
  });
}

function* getLockCodePermissions() {
  const userId = yield* select(authSelector.getUserId);
  const { permissions = [] } = yield* call(api.getLockCodePermissions, userId);
  yield* put(devicesAction.savePermissions(permissions));
}

function* getLockCodesViaSocket(id: Id) {
  const codes = LockCodes(yield* sendCommandAndWait(commands.lock.status(yield* getAddress(id))));
  yield* put(devicesAction.saveCodes(id, codes ?? []));
}

function* getLockCodes({ id }: ActionOf<'FETCH_LOCK_CODES'>) {
  const hasFailed = yield* select(devicesSelector.haveLockCodesFailed);
  if (hasFailed && (yield* isQuiet())) yield* delay(AFTER_FAILURE_MS);
  function* getBoth() {
    yield* fork(getLockCodePermissions); // when one fails, both end
    yield* call(getLockCodesViaSocket, id);
    return undefined;
  }
  yield* carryOut(devicesAction, 'fetchLockCodes', getBoth, messages.failedToGetLockCodes);
}

/** Changed codes arrive as events of the hub. */
function* resyncLockCodes({ id }: ActionOf<'RESYNC_CODES'>) {
  yield* put(devicesAction.updateLockCodesSyncStart());
  try {
    yield* call(pushToHub, commands.lock.sync(yield* getAddress(id)));
  } catch (error) {
    yield* answer(messages.failedToSyncCodes(error));
  }
  yield* put(devicesAction.updateLockCodesSyncSuccess());
}

export const lockCodeWatchers = [
  takeEvery('CREATE_CODE', createCode),
  takeEvery('EDIT_CODE', editCode),
  takeEvery('EXTEND_CODE', extendCode),
  takeEvery('DELETE_CODE', deleteCode),
  takeLatest('FETCH_LOCK_CODES', getLockCodes),
  takeLatest('RESYNC_CODES', resyncLockCodes),
];
