import { createStore } from 'redux';
import { textsAction } from './texts/actions';
import { textsSelector } from './texts/selectors';
import { authAction } from './authorization/actions';
import { linkedAccountsAction } from './linkedAccounts/actions';
import { rootReducer } from '@/root/rootReducer';
import { signInOf } from '@/root/testPhone';
import { unansweredAction } from './unanswered/actions';
import { getNotes } from './unanswered/reducer';

const signIn = (name: string) => authAction.saveAuth(...signInOf(name));
const accounts = ['Ada', 'Ada’s other home'].map((name) => ({ user_id: `id of ${name}` }));
const everything = ['half a message', 'payment', 'visitor'];
const nothing = ['', 'payment']; // the note about a payment stays, so that nobody pays twice

test.each([
  ['the sign-in expired', [authAction.deauth()], everything],
  ['a renewed token', [], everything],
  ['“Log out”', [authAction.deauth('everything')], nothing],
  ['a look at the other home', [authAction.deauth(), signIn('Ada’s other home')], everything],
  [
    '“Log out” in the other home',
    [authAction.deauth(), signIn('Ada’s other home'), authAction.deauth('everything')],
    nothing,
  ],
  [
    'the other home’s account was closed',
    [authAction.deauth(), signIn('Ada’s other home'), authAction.deauth('account')],
    everything,
  ],
  ['the account itself was closed', [authAction.deauth('account')], nothing],
  ['somebody else signed in', [authAction.deauth(), signIn('Bo'), authAction.deauth()], nothing],
])('what Ada left, after %s', (_, actions, left) => {
  const store = createStore(rootReducer);
  const getLeft = () => [
    textsSelector.getDraft(store.getState(), 'office').words,
    ...Object.keys(getNotes(store.getState())),
  ];
  store.dispatch(signIn('Ada'));
  store.dispatch(linkedAccountsAction.fetchLinkedAccountsSuccess({ linked_accounts: accounts }));
  store.dispatch(textsAction.writeDraft('office', 'half a message'));
  store.dispatch(unansweredAction.writeNote('payment', { ids: [], writtenAt: 1, isAboutMoney: true }));
  store.dispatch(unansweredAction.writeNote('visitor', { ids: [], writtenAt: 1 }));
  for (const action of actions) {
    store.dispatch(action);
    expect(getLeft()).toEqual(['']); // nobody else sees it
  }
  store.dispatch(signIn('Ada'));
  expect(getLeft()).toEqual(left);
});
