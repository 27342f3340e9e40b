import { createSelector, weakMapMemoize } from 'reselect';
import type { Id } from '@core/api/types';
import { getData } from '@core/store/selectorHelper';
import { createHasFailedSelector, createIsUpdatingSelector } from '@core/store/status';
import type { RootState } from '@/store/state';
import { noProfiles } from './reducer';

type State = Pick<RootState, 'smart'>;

const getDeviceProfile = ({ smart }: State, id: Id) => smart.addDevice.deviceProfiles.byId[id];

const nothing: string[] = [];
const toTextRows = weakMapMemoize((texts: readonly string[] = nothing) => texts.map((text) => ({ text })));

export const addDeviceSelector = {
  /** `undefined` until the profiles have loaded. */
  getDeviceProfileData: createSelector([({ smart }: State) => smart.addDevice.deviceProfiles], (profiles) =>
    profiles === noProfiles
      ? undefined
      : getData(profiles).map(({ id, friendly_name: name }) => ({ id, name })),
  ),
  getDeviceSetupInstructions: (state: State, id: Id) =>
    toTextRows(getDeviceProfile(state, id)?.setup_instructions),
  getDeviceTestInstructionsBefore: (state: State, id: Id) =>
    toTextRows(getDeviceProfile(state, id)?.test_instructions?.before),
  getDeviceTestInstructionsAfter: (state: State, id: Id) =>
    getDeviceProfile(state, id)?.test_instructions?.after?.[0] ?? '',
  getDeviceTestPayload: (state: State, id: Id) => getDeviceProfile(state, id)?.test_payload,
  getDeviceDefaultName: (state: State, id: Id) => getDeviceProfile(state, id)?.default_name ?? '',
  haveDeviceProfilesFailed: createHasFailedSelector('DEVICE_PROFILES'),

  getSearch: ({ smart }: State) => smart.addDevice.search,
  getConnectedDevice: ({ smart }: State) => smart.addDevice.connected,
  hasConnectedDevice: ({ smart }: State) => (smart.addDevice.connected.id ?? null) !== null,
  isAddingHub: createIsUpdatingSelector('ADD_HUB'),
  isExcludingDevice: createIsUpdatingSelector('EXCLUDE_DEVICE'),
};
