import { api } from '@core/api';
import type { Id, LockCode, LockCodeInfo } from '@core/api/types';
import { createLoggerWithTag } from '@core/services/logger';
import { id as ids } from '@core/utils/id';
import { messages } from '@core/utils/messages';
import { object } from '@core/utils/object';
import { authSelector } from '@/store/authorization/selectors';
import { carryOut } from '@/store/carryOut';
import { type ActionOf, call, fork, put, type Routine, select, takeEvery, takeLatest } from '@/store/effects';
import { messageAction } from '@/store/message/actions';
import type { AppAction } from '@/store/rootReducer';
import { commands } from '@/vocabulary/hubCommands';
import { devicesAction } from '../devices/actions';
import { devicesSelector } from '../devices/selectors';
import { pushToHub, sendCommandAndWait } from '../hub/commands';

const log = createLoggerWithTag('LockCodes');

const isCodeInfo = (value: unknown): value is LockCodeInfo =>
  object.isRecord(value) && value.resource_code_id !== undefined;

/** What the hub knows of the code after the change. */
function readInfo(result: unknown): LockCodeInfo {
  if (!isCodeInfo(result)) throw new Error('The hub told nothing of the code');
  return result;
}

const getAddress = (lockId: Id) => select((state) => devicesSelector.getLock(state, lockId).identifier);

/**
 * The code's row tells that something is under way until the hub itself has answered. Without an answer nobody knows
 * whether the door opens to the code: the lock is asked.
 */
function* changeCode(
  lockId: Id,
  start: AppAction,
  ask: Routine<AppAction>,
  error: AppAction,
  explain: (error: unknown) => string,
) {
  yield* put(start);
  try {
    yield* put(yield* call(ask));
  } catch (failure) {
    yield* put(error);
    yield* put(messageAction.showMessage(explain(failure)));
    if (failure instanceof Error) yield* call(readAgain, lockId);
  }
}

function* createCode({ id, codeValue: code, codeType: type, unitId }: ActionOf<'CREATE_CODE'>) {
  const temporaryId = ids.generateId();
  yield* changeCode(
    id,
    devicesAction.createCodeStart(id, temporaryId, type),
    function* () {
      const lock = yield* getAddress(id);
      const result = yield* sendCommandAndWait(commands.lock.createCode(lock, { code, type, unitId }));
      return devicesAction.createCodeSuccess(id, temporaryId, readInfo(result));
    },
    devicesAction.createCodeError(id, temporaryId),
    messages.failedToCreateCode,
  );
}

function* editCode({ id, codeId, codeValue }: ActionOf<'EDIT_CODE'>) {
  yield* changeCode(
    id,
    devicesAction.editCodeStart(id, codeId),
    function* () {
      const lock = yield* getAddress(id);
      const result = yield* sendCommandAndWait(commands.lock.editCode(lock, codeId, codeValue));
      return devicesAction.editCodeSuccess(id, codeId, readInfo(result));
    },
    devicesAction.editCodeError(id, codeId),
    messages.failedToEditCode,
  );
}

function* extendCode({ id, codeId, expiration }: ActionOf<'EXTEND_CODE'>) {
  yield* changeCode(
    id,
    devicesAction.extendCodeStart(id, codeId),
    function* () {
      const lock = yield* getAddress(id);
      const result = yield* sendCommandAndWait(commands.lock.extendCode(lock, codeId, expiration));
      return devicesAction.extendCodeSuccess(id, codeId, readInfo(result));
    },
    devicesAction.extendCodeError(id, codeId),
    messages.failedToExtendCode,
  );
}

function* deleteCode({ id, codeId }: ActionOf<'DELETE_CODE'>) {
  yield* changeCode(
    id,
    devicesAction.deleteCodeStart(id, codeId),
    function* () {
      const lock = yield* getAddress(id);
      yield* sendCommandAndWait(commands.lock.deleteCode(lock, codeId), 'processed');
      return devicesAction.deleteCodeSuccess(id, codeId);
    },
    devicesAction.deleteCodeError(id, codeId),
    messages.failedToDeleteCode,
  );
}

function* getLockCodePermissions() {
  const userId = yield* select(authSelector.getUserId);
  const { permissions = [] } = yield* call(api.getLockCodePermissions, userId);
  yield* put(devicesAction.savePermissions(permissions));
}

const isCodeList = (value: unknown): value is LockCode[] => Array.isArray(value);

function* getLockCodesViaSocket(id: Id) {
  const codes = yield* sendCommandAndWait(commands.lock.status(yield* getAddress(id)));
  yield* put(devicesAction.saveCodes(id, isCodeList(codes) ? codes : []));
}

function* readAgain(id: Id) {
  try {
    yield* call(getLockCodesViaSocket, id);
  } catch (error) {
    log('The codes could not be read again', error); // the resident knows already that the lock can't be reached
  }
}

function* getLockCodes({ id }: ActionOf<'FETCH_LOCK_CODES'>) {
  function* getBoth() {
    yield* fork(getLockCodePermissions); // a failure of one ends the other
    yield* call(getLockCodesViaSocket, id);
    return undefined;
  }
  yield* carryOut(devicesAction, 'fetchLockCodes', getBoth, messages.failedToGetLockCodes);
}

/** The hub's events then bring what has changed. */
function* resyncLockCodes({ id }: ActionOf<'RESYNC_CODES'>) {
  try {
    yield* call(pushToHub, commands.lock.sync(yield* getAddress(id)));
  } catch (error) {
    yield* put(messageAction.showMessage(messages.failedToSyncCodes(error)));
  }
}

export const lockCodeWatchers = [
  takeEvery('CREATE_CODE', createCode),
  takeEvery('EDIT_CODE', editCode),
  takeEvery('EXTEND_CODE', extendCode),
  takeEvery('DELETE_CODE', deleteCode),
  takeLatest('FETCH_LOCK_CODES', getLockCodes),
  takeLatest('RESYNC_CODES', resyncLockCodes),
];
