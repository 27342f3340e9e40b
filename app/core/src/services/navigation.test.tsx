import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { linkPrefix } from '../utils/linkPrefix';
import { navigation } from './navigation';
import { sentry } from './sentry';

const report = jest.spyOn(sentry, 'captureException').mockImplementation(() => undefined);

jest.spyOn(console, 'warn').mockImplementation(() => undefined); // it warns of a stack named like one of its screens

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Blank = () => null;
const stackOf = (screens: Record<string, () => React.ReactNode>) =>
  function Screens() {
    return (
      <Stack.Navigator>
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    );
  };

const Payments = stackOf({ Payments: Blank, History: Blank, Receipt: Blank });
const Property = stackOf({ Portal: Blank, WorkOrders: Blank, Payments });
const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Chat" component={Blank} />
    <Tabs.Screen name="Property" component={Property} />
  </Tabs.Navigator>
);
const Resident = stackOf({ Home, Help: Blank });
const Visitor = stackOf({ Login: Blank, Invitation: Blank });

const shells = {
  resident: {
    isSignedIn: true,
    table: {
      initialRouteName: 'Home',
      screens: {
        Home: {
          path: '',
          screens: {
            Chat: 'chat',
            Property: {
              path: 'property',
              initialRouteName: 'Portal',
              screens: {
                Portal: '',
                WorkOrders: 'work-orders/:id',
                Payments: {
                  path: 'payments',
                  initialRouteName: 'Payments',
                  screens: { Payments: '', History: 'history', Receipt: {} },
                },
              },
            },
          },
        },
        Help: 'help/:topic',
      },
    },
  },
  visitor: {
    isSignedIn: false,
    table: { initialRouteName: 'Login', screens: { Login: '', Invitation: 'invitation' } },
  },
};

/** Renders a shell as the app does. Returns the names of the screens that lie over each other, the visible one last. */
function show(name: keyof typeof shells) {
  const container = createNavigationContainerRef();
  const Screens = name === 'resident' ? Resident : Visitor;
  const { unmount } = render(
    <NavigationContainer
      ref={container}
      initialState={navigation.takeOpeningState(shells[name])}
      onReady={() => navigation.setTopLevelNavigator(container, shells[name])}
    >
      <Screens />
    </NavigationContainer>,
  );
  const opened = (state: NavigationState): string[] =>
    state.routes
      .slice(state.type === 'tab' ? state.index : 0, state.index + 1)
      .flatMap((route) => (route.state ? opened(route.state as NavigationState) : [route.name]));
  return { unmount, screens: () => opened(container.getRootState()!).join(' ') };
}

/** The types of `navigation` know only the app's screens, not those of this test. */
const { navigate, navigateAfterSignOut } = navigation as unknown as Record<
  'navigate' | 'navigateAfterSignOut',
  (name: string, params?: object) => void
>;
const move = (name: string, params?: object) => act(() => navigate(name, params));
const follow = (address: string) => act(() => navigation.navigateWithLink(linkPrefix + address));

beforeEach(() => {
  navigation.endSession();
  report.mockClear();
});

test('a screen is reached by its name from anywhere, with the first screens beneath it', () => {
  const { screens } = show('resident');
  move('History');
  expect(screens()).toBe('Portal Payments History');
  act(() => navigation.goBack());
  expect(screens()).toBe('Portal Payments');
  move('Help', { topic: 'rent' });
  expect(navigation.getCurrentScreen()).toEqual({ name: 'Help', params: { topic: 'rent' } });
  expect(screens()).toBe('Portal Payments Help');
});

test('a screen that is open already is returned to, also when its stack has the same name', () => {
  const { screens } = show('resident');
  move('History');
  move('Receipt');
  expect(screens()).toBe('Portal Payments History Receipt');
  move('Payments');
  expect(screens()).toBe('Portal Payments');

  move('History');
  move('Chat');
  move('Help', { topic: 'locks' });
  move('Payments');
  expect(screens()).toBe('Portal Payments');
  move('Portal');
  expect(screens()).toBe('Portal');
});

test('a link leads to its screen with the way back beneath; one that leads nowhere is only reported', () => {
  const { screens } = show('resident');
  follow('property/payments/history');
  expect(screens()).toBe('Portal Payments History');
  follow('property/work-orders/7?title=x');
  expect(navigation.getCurrentScreen()).toEqual({ name: 'WorkOrders', params: { id: '7' } });
  const before = screens();
  expect(report).not.toHaveBeenCalled();

  follow('no/such/screen?token=secret');
  act(() => navigation.navigateWithLink(`https://example.test/?next=${linkPrefix}chat`));
  expect(screens()).toBe(before);
  expect(report).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(report.mock.calls)).toContain('no/such/screen');
  expect(JSON.stringify(report.mock.calls)).not.toContain('secret');
});

test('what can’t happen yet waits for the shell that can do it, a link also for the next sign-in', () => {
  follow('property/payments');
  navigate('Invitation');
  const visitor = show('visitor');
  expect(visitor.screens()).toBe('Login Invitation');
  follow('help/rent'); // only the last link counts
  visitor.unmount();
  expect(show('resident').screens()).toBe('Chat Help');
  expect(report).not.toHaveBeenCalled();
});

test('a sign-out forgets what waited, but not what was asked for with it', () => {
  follow('invitation'); // while the resident's shell is still to come
  navigate('Help');
  navigateAfterSignOut('Invitation');
  const resident = show('resident');
  expect(resident.screens()).toBe('Chat Help');
  follow('invitation');
  resident.unmount();
  follow('property');
  navigation.endSession();
  const visitor = show('visitor');
  expect(visitor.screens()).toBe('Login Invitation');
  visitor.unmount();
  expect(show('resident').screens()).toBe('Chat');
});
