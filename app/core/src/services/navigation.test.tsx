import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigation } from './navigation';

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Property = createNativeStackNavigator();
const Screen = () => null;

const PropertyStack = () => (
  <Property.Navigator>
    <Property.Screen name="Portal" component={Screen} />
    <Property.Screen name="WorkOrders" component={Screen} />
  </Property.Navigator>
);
const TabScreens = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Screen} />
    <Tabs.Screen name="Property" component={PropertyStack} />
  </Tabs.Navigator>
);

const links = {
  prefixes: ['tolva://'],
  config: {
    initialRouteName: 'Tabs',
    screens: {
      Tabs: {
        path: '',
        screens: {
          Home: 'home',
          Property: { path: 'property', screens: { Portal: '', WorkOrders: 'work-orders' } },
        },
      },
      Help: 'help/:topic',
    },
  },
};

function show() {
  const container = createNavigationContainerRef();
  render(
    <NavigationContainer ref={container} onReady={() => navigation.setTopLevelNavigator(container, links)}>
      <Root.Navigator>
        <Root.Screen name="Tabs" component={TabScreens} />
        <Root.Screen name="Help" component={Screen} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  return { openedScreens: () => container.getRootState()?.routes.map(({ name }) => name) };
}
/** The screens of this test aren't the app's. */
const { navigate, navigateAfterSwap } = navigation as unknown as Record<
  'navigate' | 'navigateAfterSwap',
  (name: string, params?: object) => void
>;
const move = (name: string, params?: object) => act(() => navigate(name, params));
const current = () => navigation.getCurrentScreen();

test('what is asked for before there is a navigator happens once it is shown, whatever else fails', () => {
  navigation.navigateWithLink('tolva://no/such/screen');
  navigate('Help', { topic: 'rent' });
  show();
  expect(current()).toEqual({ name: 'Help', params: { topic: 'rent' } });
});

test('a screen deep in a tab is reached by its name, with the first screen beneath it', () => {
  show();
  move('WorkOrders', { id: 3 });
  expect(current()).toEqual({ name: 'WorkOrders', params: { id: 3 } });
  act(() => navigation.goBack());
  expect(current()?.name).toBe('Portal');
});

test('a screen that is open already is returned to', () => {
  const { openedScreens } = show();
  move('Help', { topic: 'rent' });
  move('Home');
  expect(current()?.name).toBe('Home');
  expect(openedScreens()).toEqual(['Tabs']);

  move('WorkOrders');
  move('Help', { topic: 'locks' });
  move('Portal');
  expect(current()?.name).toBe('Portal');
  expect(openedScreens()).toEqual(['Tabs']);
});

test('a link under the own scheme leads to its screen, any other nowhere', () => {
  show();
  act(() => navigation.navigateWithLink('tolva://property/work-orders'));
  expect(current()?.name).toBe('WorkOrders');
  act(() => navigation.navigateWithLink('https://example.test/?next=tolva://home'));
  expect(current()?.name).toBe('WorkOrders');
  expect(() => navigation.navigateWithLink('tolva://no/such/screen')).toThrow();
  expect(current()?.name).toBe('WorkOrders');
});

test('a screen of the next container waits until that one is shown', () => {
  const { openedScreens } = show();
  act(() => navigateAfterSwap('Help'));
  expect(openedScreens()).toEqual(['Tabs']);
  expect(show().openedScreens()).toEqual(['Tabs', 'Help']);
});
