import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { withPersist } from '@core/store/withPersist';
import { clearedAtSignOut } from '../clearedAtSignOut';
import type { Note, UnansweredAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    unanswered: UnansweredState;
  }
  interface SliceActions {
    unanswered: UnansweredAction;
  }
}

/** Names and notes are stored in the clear: they hold no card or account number, door code or social security number. */
export type UnansweredState = { notes: Readonly<Record<string, Note>> };

const initialState: UnansweredState = { notes: {} };

function reducer(state = initialState, action: UnansweredAction): UnansweredState {
  switch (action.type) {
    case 'WRITE_NOTE':
      return { notes: { ...state.notes, [action.name]: action.note } };
    case 'REMOVE_NOTE': {
      const { [action.name]: _, ...notes } = state.notes;
      return { notes };
    }
    default:
      return state;
  }
}

export const unansweredReducer = withPersist<UnansweredState>({
  key: 'unanswered',
  storage,
  keep: ['notes'],
})(clearedAtSignOut(reducer));
