import { getStoredState } from 'redux-persist';
import type { Store } from 'redux';
import { followOtherTabs, keyValueStorage as storage } from '@core/platform/keyValueStorage';
import type { RootState } from '../state';
import { unansweredAction } from './actions';
import { KEY } from './reducer';

/** Shares the notes between the tabs of a browser, so that each tab knows what the others are sending. */
export function shareNotes({ dispatch, getState }: Store<RootState>): void {
  followOtherTabs(KEY, async () => {
    const stored: Partial<RootState['unanswered']> =
      (await getStoredState({ key: KEY, keyPrefix: '', storage })) ?? {};
    const { owner = '' } = getState().unanswered;
    dispatch(unansweredAction.replaceNotes(stored.of?.[owner] ?? {}));
  });
}
