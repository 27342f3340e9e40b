import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '@/store/clearedAtSignOut';
import type { HandInAction } from './handIn/actions';
import { type Answered, answeredReducer } from './handIn/reducer';
import type { Draft, InspectionAction } from './rooms/actions';
import { draftReducer } from './rooms/reducer';
import { restorePhotos } from './rooms/restorePhotos';

declare module '@/store/state' {
  interface RootState {
    inspection: InspectionState;
  }
  interface SliceActions {
    inspection: InspectionAction | HandInAction;
  }
}

export type InspectionState = {
  /** `undefined` until the rooms were read. */
  draft?: Draft;
  answered: Answered;
};

function reducer(
  state: InspectionState = { answered: {} },
  action: InspectionAction | HandInAction,
): InspectionState {
  const draft = draftReducer(state.draft, action);
  const answered = answeredReducer(state.answered, action);
  return draft === state.draft && answered === state.answered ? state : { ...state, draft, answered };
}

export const inspectionReducer = withPersist<InspectionState>({
  key: 'inspection',
  storage,
  keep: ['draft'], // answers may hold a door code
  leaveOut: { draft: ['base64'] },
  restore: async ({ draft }) => {
    const rooms = await restorePhotos(draft?.rooms ?? []);
    return { draft: draft && { ...draft, rooms } };
  },
  throttle: 1000, // each letter of a comment changes the state
})(clearedAtSignOut(reducer));
