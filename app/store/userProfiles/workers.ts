import { api } from '@core/api';
import { createLoggerWithTag } from '@core/services/logger';
import { type ActionOf, call, put, takeLatest, type WorkerGroup } from '../effects';
import { userProfilesAction } from './actions';

const log = createLoggerWithTag('UserProfile');

function* fetchUserProfile({ userId }: ActionOf<'FETCH_USER_PROFILE'>) {
  try {
    const profile = yield* call(api.getUserProfile, userId);
    yield* put(userProfilesAction.fetchUserProfileSuccess(userId, profile));
  } catch (error) {
    log('failed to fetch user profile.', error);
  }
}

export const userProfileWorkerGroup: WorkerGroup = {
  defaultWatchers: [takeLatest('FETCH_USER_PROFILE', fetchUserProfile)],
  workers: { fetchUserProfile },
};
