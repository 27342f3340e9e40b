import type { Id } from '@core/api/types';
import type { ActionsOf } from '@core/store/actionCreator';

export type NamedDevice = { id: Id; name: string };

export const investigatorAction = {
  /** The hub uses its cellular connection. Only every tenth of these actions shows the warning. */
  showCellWarning: () => ({ type: 'SHOW_CELL_WARNING' }) as const,
  hideCellWarning: () => ({ type: 'HIDE_CELL_WARNING' }) as const,
  showDeviceStateWarning: (devices: NamedDevice[]) =>
    ({ type: 'SHOW_DEVICE_STATE_WARNING', devices }) as const,
  hideDeviceStateWarning: () => ({ type: 'HIDE_DEVICE_STATE_WARNING' }) as const,
};

export type InvestigatorAction = ActionsOf<typeof investigatorAction>;
