import type { Dispatch, Store } from 'redux';
import { authSelector } from '@/store/authorization/selectors';
import { linkedAccountsAction } from '@/store/linkedAccounts/actions';
import type { AppAction, RootState } from '@/store/state';
import { setupAction } from '@/store/setup/actions';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';

export async function loadMainShell() {
  const shell = await import('./main/ThemedMainNavigatorContainer');
  await shell.loadFirstTab();
  return shell;
}

/** `bootstrapped` is true once the stored state has been restored. */
type Persistor = {
  getState: () => { bootstrapped: boolean };
  subscribe: (listener: () => void) => () => void;
};

/** Fetches the data of the signed-in shell as soon as somebody is signed in, while its code still loads. */
export function followSignIns(store: Store<RootState>, persistor: Persistor): void {
  const dispatch: Dispatch<AppAction> = store.dispatch;
  let wasAuth = false;

  function follow() {
    if (!persistor.getState().bootstrapped) return;
    const isAuth = authSelector.getIsAuth(store.getState());
    if (isAuth === wasAuth) return;
    wasAuth = isAuth;
    if (!isAuth) return;
    dispatch(termsAndConditionsAction.fetchTermsAndConditions());
    dispatch(setupAction.setup());
    dispatch(linkedAccountsAction.fetchLinkedAccounts());
    loadMainShell().catch(() => undefined); // the shell itself tries again
  }
  store.subscribe(follow);
  persistor.subscribe(follow);
}
