import { combineReducers } from '@core/store/combineReducers';
import { withPersist } from '@core/store/withPersist';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { InvestigatorAction, NamedDevice } from './actions';

type HubWarning = { count: number; showCellWarning: boolean };
type DevicesWarning = { showStateWarning: boolean; devices: NamedDevice[] };
export type InvestigatorState = { hub: HubWarning; devices: DevicesWarning };

/** The warning is shown for the first report, then for every tenth. */
const REPORTS_PER_WARNING = 10;
const noReportYet: HubWarning = { count: REPORTS_PER_WARNING - 1, showCellWarning: false };
const allWell: DevicesWarning = { showStateWarning: false, devices: [] };

function hub(state = noReportYet, action: InvestigatorAction): HubWarning {
  switch (action.type) {
    case 'SHOW_CELL_WARNING': {
      const count = (state.count + 1) % REPORTS_PER_WARNING;
      return { count, showCellWarning: count === 0 };
    }
    case 'HIDE_CELL_WARNING':
      return { ...state, showCellWarning: false };
    default:
      return state;
  }
}

function devices(state = allWell, action: InvestigatorAction): DevicesWarning {
  switch (action.type) {
    case 'SHOW_DEVICE_STATE_WARNING':
      return { showStateWarning: true, devices: action.devices };
    case 'HIDE_DEVICE_STATE_WARNING':
      return allWell;
    default:
      return state;
  }
}

export const investigatorReducer = withPersist<InvestigatorState>({
  key: 'investigator',
  storage,
  keep: ['hub'],
})(combineReducers({ hub: clearedAtSignOut(hub), devices: clearedAtSignOut(devices) }));
