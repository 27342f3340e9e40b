import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { messages } from '@core/utils/messages';
import { navigation } from '@core/services/navigation';
import { carryOut } from '../carryOut';
import { type ActionOf, call, put, takeLatest, type WorkerGroup } from '../effects';
import { answer } from '../message/answer';
import { modalAction } from '../modal/actions';
import { usersAction } from './actions';

const log = createLoggerWithTag('Users');

function* getUsers({ type, unitId }: ActionOf<'FETCH_USERS' | 'REFRESH_USERS'>) {
  const operation = type === 'REFRESH_USERS' ? 'refreshUsers' : 'fetchUsers';
  yield* carryOut(usersAction, operation, () => call(api.getUsers, unitId), messages.failedToGetUsers);
}

function* sendActivationEmail({ id }: ActionOf<'SEND_ACTIVATION_EMAIL'>) {
  try {
    yield* call(api.sendActivationEmail, id);
    yield* answer(messages.sendEmailConfirmation, 'success');
  } catch (error) {
    yield* answer(messages.sendEmailError(error));
  }
}

function* createUser({ refetchUsersOnSuccess, type, ...invitation }: ActionOf<'UPDATE_ADD_USER'>) {
  try {
    yield* put(usersAction.addUserStart());
    yield* call(api.createUser, invitation);
    yield* put(usersAction.addUserSuccess());
    if (refetchUsersOnSuccess && invitation.unitId !== undefined)
      yield* put(usersAction.fetchUsers(invitation.unitId));
    yield* put(
      modalAction.showModal({
        main: 'SUCCESS!',
        sub: 'an invite has been sent to the new resident to setup their account!',
      }),
    );
    yield* call(navigation.goBack);
  } catch (error) {
    log('failed to create user', error);
    yield* put(usersAction.addUserError());
    yield* answer(messages.failedToAddUser(error));
  }
}

/** One request after another: after a failure the remaining users stay. */
function* deleteUsers({ unitId, userIds }: ActionOf<'UPDATE_REMOVE_USERS'>) {
  try {
    yield* put(usersAction.removeUsersStart());
    for (const userId of userIds) yield* call(api.unassignUser, userId, unitId);
    yield* put(usersAction.removeUsersSuccess());
    yield* put(usersAction.fetchUsers(unitId));
    yield* call(navigation.goBack);
  } catch (error) {
    log('failed to delete users', error);
    yield* put(usersAction.removeUsersError());
    yield* answer(messages.failedToRemoveUsers(error));
  }
}

/** No screen invites, removes or reminds users yet, so only the list has watchers. */
export const unitUsersWorkers: WorkerGroup = {
  defaultWatchers: [takeLatest('FETCH_USERS', getUsers), takeLatest('REFRESH_USERS', getUsers)],
  workers: { getUsers, sendActivationEmail, createUser, deleteUsers },
};
