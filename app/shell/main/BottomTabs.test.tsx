import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { BottomTabs } from './BottomTabs';
import { isTabAtRoot } from '@/navigation/position';

jest.mock('./ComingSoon', () => {
  const { createNativeStackNavigator } = jest.requireActual('@react-navigation/native-stack');
  const Stack = createNativeStackNavigator();
  const Blank = () => null;
  const Feature = () => (
    <Stack.Navigator>
      <Stack.Screen name="List" component={Blank} />
      <Stack.Screen name="Details" component={Blank} />
    </Stack.Navigator>
  );
  return { __esModule: true, default: Feature };
});

const state = {
  setup: { completed: true, settings: { community_feed: true } },
  chat: { channels: {}, messages: {} },
};

test("above a tab's first screen the tab bar hides and the side menu is locked", async () => {
  const container = createNavigationContainerRef<Record<string, undefined>>();
  render(
    <Provider store={createStore(() => state)}>
      <NavigationContainer ref={container}>
        <BottomTabs />
      </NavigationContainer>
    </Provider>,
  );
  const isBarShown = () => screen.queryByLabelText('My Property') !== null;
  await act(async () => undefined);
  expect([isBarShown(), isTabAtRoot(container.getRootState())]).toEqual([true, true]);

  act(() => container.navigate('Details'));
  expect([isBarShown(), isTabAtRoot(container.getRootState())]).toEqual([false, false]);

  act(() => container.goBack());
  expect([isBarShown(), isTabAtRoot(container.getRootState())]).toEqual([true, true]);
});
