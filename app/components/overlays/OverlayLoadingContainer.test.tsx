import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { lazyView } from '@core/views/loading/lazyView';
import { OverlayHost } from '@core/views/overlays/overlay';
import { loadingAction } from '@/store/loading/actions';
import { rootReducer } from '@/root/rootReducer';
import { OverlayLoadingContainer } from './OverlayLoadingContainer';

test('the loader that a sign-in began stays until the screens behind it have loaded', async () => {
  const arrive: (() => void)[] = [];
  const load = <Loaded,>(loaded: Loaded) =>
    lazyView(async () => {
      await new Promise<void>((resolve) => arrive.push(resolve));
      return { default: () => <>{loaded}</> };
    });
  const Tab = load(<Text>Home</Text>);
  const Shell = load(<Tab />);
  const store = createStore(rootReducer);
  const draw = (isSignedIn: boolean) => (
    <Provider store={store}>
      <OverlayHost>
        <OverlayLoadingContainer>{isSignedIn ? <Shell /> : <Text>Login</Text>}</OverlayLoadingContainer>
      </OverlayHost>
    </Provider>
  );
  const isShown = () => !!screen.queryByTestId('overlayLoading');

  const { rerender } = render(draw(false));
  expect(isShown()).toBe(false);
  act(() => void store.dispatch(loadingAction.showOverlayLoading()));
  act(() => {
    store.dispatch(loadingAction.hideOverlayLoading());
    rerender(draw(true));
  });
  expect(isShown()).toBe(true);
  await act(async () => arrive.shift()?.());
  expect(isShown()).toBe(true);
  await act(async () => arrive.shift()?.());
  expect(isShown()).toBe(false);
  expect(screen.getByText('Home')).toBeTruthy();
});
