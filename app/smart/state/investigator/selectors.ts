import type { RootState } from '@/store/state';

type State = Pick<RootState, 'smart'>;

export const investigatorSelector = {
  getShowCellWarning: ({ smart }: State) => smart.investigator.hub.showCellWarning,
  getShowStateWarning: ({ smart }: State) => smart.investigator.devices,
};
