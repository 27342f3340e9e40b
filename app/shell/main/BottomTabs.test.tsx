import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { isTabAtRoot } from '@/navigation/position';
import { BottomTabs } from './BottomTabs';

// A feature whose first screen is a stack of its own.
jest.mock('@/smart/SmartNavigator', () => {
  const { createNativeStackNavigator } = jest.requireActual('@react-navigation/native-stack');
  const Stack = createNativeStackNavigator();
  const Blank = () => null;
  const Lists = () => (
    <Stack.Navigator>
      <Stack.Screen name="List" component={Blank} />
      <Stack.Screen name="Details" component={Blank} />
      <Stack.Screen name="History" component={Blank} />
    </Stack.Navigator>
  );
  const Feature = () => (
    <Stack.Navigator>
      <Stack.Screen name="Lists" component={Lists} />
      <Stack.Screen name="Wizard" component={Blank} />
    </Stack.Navigator>
  );
  return { __esModule: true, default: Feature };
});
jest.mock('@/social/community/CommunityNavigator', () => jest.requireMock('@/smart/SmartNavigator'));

const state = {
  setup: { completed: true, settings: { tolva_smart_allowed: true, community_feed: true } },
  chat: { channels: {}, messages: {} },
};

test("above a tab's first screen the tab bar hides and the side menu is locked", async () => {
  const container = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <Provider store={createStore(() => state)}>
      <NavigationContainer ref={container}>
        <BottomTabs />
      </NavigationContainer>
    </Provider>,
  );
  const look = () => ({
    hasBar: screen.queryByLabelText('My Property') !== null,
    isAtRoot: isTabAtRoot(container.getRootState()),
  });
  const open = (name: string, params?: object) => act(() => container.navigate(name, params));
  const back = () => act(() => container.goBack());
  await act(async () => undefined);
  expect(look()).toEqual({ hasBar: true, isAtRoot: true });

  for (const name of ['Wizard', 'Details']) {
    open(name);
    expect(look()).toEqual({ hasBar: false, isAtRoot: false });
    back();
    expect(look()).toEqual({ hasBar: true, isAtRoot: true });
  }
  open('History'); // the smart home keeps the bar there
  expect(look()).toEqual({ hasBar: true, isAtRoot: false });

  open('Community', { screen: 'Wizard', initial: false }); // its stack hasn't been rendered yet
  expect(look()).toEqual({ hasBar: false, isAtRoot: false });
  await act(async () => undefined);
  expect(look()).toEqual({ hasBar: false, isAtRoot: false });
});
