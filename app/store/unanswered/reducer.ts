import { type Belongings, belongingToResident, getOwn } from '../belongings';
import type { RootState } from '../state';
import type { Notes, UnansweredAction } from './actions';

declare module '@/store/state' {
  interface RootState {
    unanswered: Belongings<Notes>;
  }
  interface SliceActions {
    unanswered: UnansweredAction;
  }
}

const none: Notes = {};

function reducer(notes = none, action: UnansweredAction): Notes {
  switch (action.type) {
    case 'WRITE_NOTE':
      return { ...notes, [action.name]: action.note };
    case 'REMOVE_NOTE': {
      const { [action.name]: _, ...others } = notes;
      return others;
    }
    case 'REPLACE_NOTES':
      return action.notes;
    default:
      return notes;
  }
}

/** These notes stay after "Log out": somebody who signs out because a payment takes too long must not pay twice. */
function getNotesAboutMoney(notes: Notes): Notes | undefined {
  const aboutMoney = Object.entries(notes).filter(([, note]) => note.isAboutMoney);
  return aboutMoney.length > 0 ? Object.fromEntries(aboutMoney) : undefined;
}

/** The record's key in the phone's storage. */
export const KEY = 'unanswered';

export const unansweredReducer = belongingToResident(reducer, {
  key: KEY,
  getLasting: getNotesAboutMoney,
});

export const getNotes = ({ unanswered }: Pick<RootState, 'unanswered'>): Notes => getOwn(unanswered) ?? none;
