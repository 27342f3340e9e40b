import type { Edit, EditsAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    /** What the server hasn't confirmed yet, the oldest first. */
    edits: readonly Edit[];
  }
  interface SliceActions {
    edits: EditsAction;
  }
}

export function editsReducer(state: readonly Edit[] = [], action: EditsAction): readonly Edit[] {
  switch (action.type) {
    case 'SHOW_EDIT':
      return [...state, action.edit];
    case 'DROP_EDIT':
      return state.filter(({ id }) => id !== action.id);
    default:
      return state;
  }
}
