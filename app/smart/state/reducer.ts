import { combineReducers } from '@core/store/combineReducers';
import { type AddDeviceState, addDeviceReducer } from './addDevice/reducer';
import { type DevicesState, devicesReducer } from './devices/reducer';
import type { AddDeviceAction } from './addDevice/actions';
import type { DevicesAction } from './devices/actions';
import type { HistoryAction } from './history/actions';
import type { InvestigatorAction } from './investigator/actions';
import { type HistoryState, historyReducer } from './history/reducer';
import { type InvestigatorState, investigatorReducer } from './investigator/reducer';

declare module '@/store/state' {
  interface RootState {
    smart: SmartState;
  }
  interface SliceActions {
    smart: AddDeviceAction | DevicesAction | HistoryAction | InvestigatorAction;
  }
}

export type SmartState = {
  addDevice: AddDeviceState;
  history: HistoryState;
  investigator: InvestigatorState;
  devices: DevicesState;
};

/** Each part is cleared at the sign-out by itself, since that has to happen inside `withPersist`. */
export const smartReducer = combineReducers({
  addDevice: addDeviceReducer,
  history: historyReducer,
  investigator: investigatorReducer,
  devices: devicesReducer,
});
