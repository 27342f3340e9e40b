import type { RootState } from '../../state';

type State = Pick<RootState, 'smart'>;

export const investigatorSelector = {
  getShowCellWarning: ({ smart }: State) => smart.investigator.hub.showCellWarning,
  getShowStateWarning: ({ smart }: State) => smart.investigator.devices,
};
