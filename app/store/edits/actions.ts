import type { ActionsOf } from '@core/store/actionCreator';
import type { AppAction } from '../state';

/** A change that the resident sees already, though the server hasn't confirmed it yet. */
export type Edit = { id: string; change: AppAction };

export const editsAction = {
  showEdit: (edit: Edit) => ({ type: 'SHOW_EDIT', edit }) as const,
  dropEdit: (id: string) => ({ type: 'DROP_EDIT', id }) as const,
};

export type EditsAction = ActionsOf<typeof editsAction>;
