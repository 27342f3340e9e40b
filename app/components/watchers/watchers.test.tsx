import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { createStore, type Action } from 'redux';
import { watchConnection } from '@core/platform/network';
import type { AppAction } from '@/store/state';
import { rootReducer } from '@/root/rootReducer';
import { AppStateContainer } from './AppStateContainer';
import { NetInfoContainer } from './NetInfoContainer';

jest.mock('@core/platform/network');

/** Draws a watcher and gives the types of the actions that each report of the phone leads to. */
function watch(watcher: React.ReactElement) {
  const actions: string[] = [];
  const store = createStore((state: ReturnType<typeof rootReducer> | undefined, action: Action) => {
    actions.push(action.type);
    return rootReducer(state, action as AppAction);
  });
  render(<Provider store={store}>{watcher}</Provider>);
  return (report: () => void): string[] => {
    actions.length = 0;
    report();
    return [...actions];
  };
}

test('going to the background and coming back are told, a system dialog is only noted', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const typesAfter = watch(<AppStateContainer />);
  const report = (state: AppStateStatus) => typesAfter(() => listen.mock.calls[0]?.[1](state));

  expect(report('active')).toEqual([]);
  expect(report('inactive')).toEqual(['APP_STATE_CHANGE']);
  expect(report('background')).toEqual(['ON_BACKGROUND', 'APP_STATE_CHANGE']);
  expect(report('background')).toEqual(['ON_BACKGROUND']);
  expect(report('active')).toEqual(['ON_BACK_TO_FOREGROUND', 'APP_STATE_CHANGE']);
});

test('the network counts as back only after it was lost', () => {
  const typesAfter = watch(<NetInfoContainer />);
  const report = (isConnected: boolean) =>
    typesAfter(() => jest.mocked(watchConnection).mock.calls[0]?.[0](isConnected));

  expect(report(true)).toEqual(['NETWORK_STATE_CHANGE']);
  expect(report(false)).toEqual(['NETWORK_STATE_CHANGE']);
  expect(report(true)).toEqual(['NETWORK_STATE_CHANGE', 'ON_INTERNET_RECONNECTED']);
});
