import { useDeferredValue, useMemo, type ReactElement } from 'react';
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pressed } from '@core/services/signals';
import { tracker } from '@core/services/tracker';
import { spaceKey } from '@core/views/fields/keyStrokes';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import type { TabParams } from './routes';
import { isAtFirst, shownScreen } from '@/navigation/position';
import { screenLayout } from '@/navigation/screenLayout';
import { Tab, TAB_HEIGHT } from './Tab';
import { createTabRoutes, getInitialTab } from './tabs';

const Tabs = createBottomTabNavigator<TabParams>();

function useTabOptions(): BottomTabNavigationOptions {
  const { bottom } = useSafeAreaInsets();
  const { theme } = appStyles;
  return {
    headerShown: false,
    animation: 'none',
    tabBarShowLabel: false, // the icon contains it
    tabBarLabelPosition: 'below-icon', // a wide window would leave the icon no room for it
    tabBarActiveTintColor: theme.isDefault() ? theme.getAccent() : theme.getPrimaryText(),
    tabBarInactiveTintColor: theme.isDefault() ? theme.getText2() : theme.getText1(),
    tabBarStyle: { height: TAB_HEIGHT + bottom, backgroundColor: 'white', borderTopWidth: 0, elevation: 0 },
    tabBarItemStyle: { height: TAB_HEIGHT },
    tabBarIconStyle: { flex: 1, width: '100%' },
  };
}

// In a browser the other tabs are behind this one, where the keyboard focus would still reach them.
const away: object = { visibility: 'hidden' };

/** Renders all tabs but the first one with low priority, so that a press on a tab shows at once. */
const Content = ({ now, children }: { now: boolean; children: ReactElement }) =>
  useDeferredValue(true, now) && children;

type Props = { leavesBackToParent?: () => boolean };

export function BottomTabs({ leavesBackToParent }: Props) {
  const settings = useAppSelector(setupSelector.getSettings);
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  const tabs = useMemo(() => createTabRoutes(settings, isPaymentOnly), [settings, isPaymentOnly]);
  const options = useTabOptions();
  const first = getInitialTab(tabs, settings);
  return (
    <Tabs.Navigator
      initialRouteName={first}
      screenOptions={options}
      screenLayout={({ route, children }) =>
        screenLayout({ children: <Content now={route.name === first}>{children}</Content> })
      }
      UNSTABLE_router={({ getStateForAction }) => ({
        getStateForAction: (state, action, config) =>
          action.type === 'GO_BACK' && leavesBackToParent?.()
            ? null
            : getStateForAction(state, action, config),
      })}
    >
      {tabs.map((tab) => (
        <Tabs.Screen
          key={tab.name}
          name={tab.name}
          component={tab.screen}
          options={({ navigation, route }) => {
            const { Icon: TabIcon = Tab } = tab;
            const { routes, index } = navigation.getState();
            const isSelected = routes[index]?.key === route.key; // also while another screen lies over the tabs
            const withState = routes.find(({ key }) => key === route.key) ?? route;
            const shown = shownScreen(withState);
            const hasBar = isAtFirst(withState) || tab.keepsBarOver?.some((name) => name === shown);
            return {
              title: tab.label,
              tabBarAccessibilityLabel: tab.label,
              tabBarButtonTestID: tab.label,
              tabBarButton: (props) => <PlatformPressable {...spaceKey} {...props} />,
              // The library renders a selected and an unselected icon on top of each other; only one is visible.
              tabBarIcon: ({ focused, color }) =>
                focused === isSelected && (
                  <TabIcon icon={tab.icon} label={tab.label} isOpen={isSelected} tintColor={color} />
                ),
              ...(!hasBar && { tabBarStyle: { display: 'none' } }),
              ...(!isSelected && { sceneStyle: away }),
            };
          }}
          listeners={{
            tabPress() {
              pressed.tell();
              tracker.logEvent(tab.event);
            },
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}
