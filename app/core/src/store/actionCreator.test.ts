import {
  asVerb,
  createFetchActions,
  createOptimisticUpdateActions,
  createRefreshActions,
  createUpdateActions,
} from './actionCreator';
import {
  createIsFetchingSelector,
  createIsUpdatingSelector,
  isFetchingReducer,
  isUpdatingReducer,
} from './status';

const actions = {
  ...createFetchActions<'DEVICE_PROFILE', string[], { unitId: number }>('DEVICE_PROFILE'),
  ...createRefreshActions<'DEVICE_PROFILE'>('DEVICE_PROFILE'),
  ...asVerb(createUpdateActions<'ADD_HUB', undefined, { code: string }>('ADD_HUB')),
  ...createOptimisticUpdateActions<'LOCK', { id: number }, { id: number; state: string }>('LOCK'),
};

test('a family is named after its operation and carries what its phase says', () => {
  const failure = new Error('no reply');
  expect([
    actions.fetchDeviceProfile({ unitId: 4 }),
    actions.fetchDeviceProfileSuccess(['lamp']),
    actions.fetchDeviceProfileError(failure),
    actions.refreshDeviceProfileStart(),
    actions.addHub({ code: '12' }),
    actions.addHubCancel(),
    actions.updateLock({ id: 1 }),
    actions.updateLockOptimistic({ id: 1, state: 'locked' }),
  ]).toEqual([
    { type: 'FETCH_DEVICE_PROFILE', unitId: 4 },
    { type: 'FETCH_DEVICE_PROFILE_SUCCESS', payload: ['lamp'] },
    { type: 'FETCH_DEVICE_PROFILE_ERROR', error: failure },
    { type: 'REFRESH_DEVICE_PROFILE_START' },
    { type: 'UPDATE_ADD_HUB', code: '12' },
    { type: 'UPDATE_ADD_HUB_CANCEL' },
    { type: 'UPDATE_LOCK', id: 1 },
    { type: 'UPDATE_LOCK_OPTIMISTIC', id: 1, state: 'locked' },
  ]);
});

test('the flag of a family is up from its start to its end, and optimistic edits have none', () => {
  const isFetching = createIsFetchingSelector('DEVICE_PROFILE');
  const isAdding = createIsUpdatingSelector(['ADD_HUB', 'LOCK']);
  const fetching = isFetchingReducer({}, actions.fetchDeviceProfileStart());
  const adding = isUpdatingReducer({}, actions.addHubStart());
  expect(isFetching({ isFetching: fetching })).toBe(true);
  expect(isFetching({ isFetching: isFetchingReducer(fetching, actions.fetchDeviceProfileError()) })).toBe(
    false,
  );
  expect(isAdding({ isUpdating: adding })).toBe(true);
  expect(isAdding({ isUpdating: isUpdatingReducer(adding, actions.addHubCancel()) })).toBe(false);
  expect(isUpdatingReducer({}, actions.updateLockOptimistic({ id: 1, state: 'locked' }))).toEqual({});
});
