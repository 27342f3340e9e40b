import { getStoredState } from 'redux-persist';
import type { Store } from 'redux';
import { followOtherTabs, keyValueStorage as storage } from '@core/platform/keyValueStorage';
import type { RootState } from '../state';
import { unansweredAction } from './actions';
import { KEY } from './reducer';

/** Two tabs of a browser are one device: what one of them is sending, the other knows. */
export function shareNotes({ dispatch, getState }: Store<RootState>): void {
  followOtherTabs(KEY, async () => {
    const stored: Partial<RootState['unanswered']> =
      (await getStoredState({ key: KEY, keyPrefix: '', storage })) ?? {};
    const { owner = '' } = getState().unanswered;
    dispatch(unansweredAction.replaceNotes(stored.of?.[owner] ?? {}));
  });
}
