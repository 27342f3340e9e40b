import type { Reducer } from 'redux';
import type { Id } from '@core/api/types';
import type { AppAction } from './state';

// What somebody wrote, photographed or is paying belongs to that resident and not to a sign-in: when the sign-in ends by
// itself, or another account of theirs is looked at, it waits on the phone. "Log out" ends it, and so does whoever signs
// in next, unless it is the same person: linked accounts belong to one.

export type Belongings<S> = {
  /** The account that is signed in. Not stored: the stored sign-in tells it. */
  owner?: string;
  /** All accounts of the one who signed in last. */
  person: readonly string[];
  /** By account. */
  of: Readonly<Record<string, S | undefined>>;
};

/** The entries that are stored. */
export const storedBelongings = ['person', 'of'] as const;

/** What belongs to the account that is signed in. */
export const getOwn = <S>({ owner, of }: Belongings<S>): S | undefined =>
  owner === undefined ? undefined : of[owner];

const nothing = () => undefined;

/**
 * Keeps a reducer's state for each account, and changes only that of the account which is signed in. `getLasting` gives
 * what stays whatever happens.
 */
export function belongingToResident<S, A extends AppAction>(
  reducer: (own: S | undefined, action: A) => S | undefined,
  getLasting: (own: S) => S | undefined = nothing,
): Reducer<Belongings<S>, A> {
  type State = Belongings<S>;

  function endOthers(of: State['of'], person: readonly string[]): State['of'] {
    const left: Record<string, S> = {};
    for (const [account, own] of Object.entries(of)) {
      const kept = own && !person.includes(account) ? getLasting(own) : own;
      if (kept) left[account] = kept;
    }
    return left;
  }

  function signIn(state: State, id: Id): State {
    const owner = String(id);
    if (owner === state.owner) return state;
    if (state.person.includes(owner)) return { ...state, owner };
    return { owner, person: [owner], of: endOthers(state.of, [owner]) };
  }

  function follow(state: State, action: AppAction): State {
    const { owner, person, of } = state;
    switch (action.type) {
      case 'RESUME_AUTH':
        return signIn(state, action.id);
      case 'SAVE_AUTH':
        return signIn(state, action.info.id);
      case 'FETCH_LINKED_ACCOUNTS_SUCCESS': {
        const linked = action.payload.linked_accounts?.map(({ user_id }) => String(user_id)) ?? [];
        return { ...state, person: [...new Set([...person, ...linked])] };
      }
      case 'DEAUTH': {
        if (!action.forgotten) return { person, of };
        const others = action.forgotten === 'account' ? person.filter((account) => account !== owner) : [];
        return { person: others, of: endOthers(of, others) };
      }
      default:
        return state;
    }
  }

  return (before = { person: [], of: {} }, action) => {
    const state = follow(before, action);
    const { owner, of } = state;
    if (owner === undefined) return state;
    const own = reducer(of[owner], action);
    return own === of[owner] ? state : { ...state, of: { ...of, [owner]: own } };
  };
}
