import type { Reducer } from 'redux';
import type { Id } from '@core/api/types';
import { keyValueStorage as storage } from '@core/platform/keyValueStorage';
import { merge, withPersist } from '@core/store/withPersist';
import { getInitialState } from '@core/store/wrappers';
import type { AppAction } from './state';

// What a resident wrote, photographed or is still sending belongs to them and not to a sign-in. It stays on the phone
// when the sign-in expires or they switch to a linked account. "Log out" deletes it, and so does the sign-in of another
// person. Linked accounts belong to the same person.

export type Belongings<S> = {
  /** The account that is signed in. Not stored, since the stored sign-in has it already. */
  owner?: string;
  /** All linked accounts of the person who signed in last. */
  person: readonly string[];
  /** The state of each account. */
  of: Readonly<Record<string, S | undefined>>;
};

/** What belongs to the account that is signed in. */
export const getOwn = <S>({ owner, of }: Belongings<S>): S | undefined =>
  owner === undefined ? undefined : of[owner];

type Options<S> = {
  /** The record's key in the phone's storage. */
  key: string;
  /** Fields to leave out of the phone's storage, at any depth. */
  leaveOut?: readonly string[];
  version?: number;
  /** Completes or migrates what was read. */
  restore?: (own: S, version: number) => Promise<S>;
  /** Milliseconds between two writings. */
  throttle?: number;
  /** The part that stays even after "Log out" or the sign-in of somebody else. */
  getLasting?: (own: S) => S | undefined;
};

/** Keeps a reducer's state for each account, also on the phone. The reducer runs only for the signed-in account. */
export function belongingToResident<S, A extends AppAction>(
  reducer: (own: S | undefined, action: A) => S | undefined,
  {
    key,
    leaveOut,
    version,
    restore = async (own) => own,
    throttle,
    getLasting = () => undefined,
  }: Options<S>,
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

  function reduce(before: State = { person: [], of: {} }, action: A): State {
    const state = follow(before, action);
    const { owner, of } = state;
    if (owner === undefined) return state;
    const own = reducer(of[owner], action);
    return own === of[owner] ? state : { ...state, of: { ...of, [owner]: own } };
  }

  return withPersist<State>({
    key,
    storage,
    keep: ['person', 'of'],
    leaveOut: { of: leaveOut },
    version,
    throttle,
    async restore({ of = {} }, storedVersion) {
      const restored = Object.entries(of).map(async ([account, stored]) => {
        const own = merge(getInitialState<S | undefined, A>(reducer), stored);
        return [account, own && (await restore(own, storedVersion))] as const;
      });
      return { of: Object.fromEntries(await Promise.all(restored)) };
    },
  })(reduce);
}
