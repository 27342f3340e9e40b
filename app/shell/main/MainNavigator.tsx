import { StyleSheet } from 'react-native';
import {
  createDrawerNavigator,
  getDrawerStatusFromState,
  useDrawerStatus,
  type DrawerScreenProps,
} from '@react-navigation/drawer';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Deferred } from '@core/views/loading/Deferred';
import { lazyView } from '@core/views/loading/lazyView';
import { Layer } from '@core/views/overlays/Layer';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import { DRAWER_WIDTH } from '@/navigation/headers/headerStyles';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import type { DrawerParams, MainParams } from './routes';
import { isTabAtRoot } from '@/navigation/position';
import { screenLayout } from '@/navigation/screenLayout';
import { OnDemand } from '../OnDemand';
import { BottomTabs } from './BottomTabs';

const Root = createNativeStackNavigator<MainParams>();
const Side = createDrawerNavigator<DrawerParams>();

const DrawerContainer = lazyView(() => import('./drawer/DrawerContainer'), {
  waiting: () => <JumpingDots />,
  failed: (retry) => <TryAgain onRetry={retry} />,
});
const AppSettingsNavigator = lazyScreen(() => import('../account/AppSettingsNavigator'));
const ProfileNavigator = lazyScreen(() => import('../account/profile/ProfileNavigator'));
const SimpleProfile = lazyScreen(() => import('../account/SimpleProfile'));
const UserProfileContainer = lazyScreen(() => import('../account/UserProfileContainer'));
const UsersNavigator = lazyScreen(() => import('../account/UsersNavigator'));
const DocumentsContainer = lazyScreen(() => import('../account/DocumentsContainer'));

/** While the side menu is open the tabs are inert, and "back" closes the menu. */
function TabsBelowMenu({ navigation }: DrawerScreenProps<DrawerParams>) {
  const isMenuOpen = () => getDrawerStatusFromState(navigation.getState()) === 'open';
  return (
    <Layer covered={useDrawerStatus() === 'open'} style={styles.fill}>
      <BottomTabs leavesBackToParent={isMenuOpen} />
    </Layer>
  );
}

/** The tabs, and the side menu that slides in from the left. */
function DrawerNavigator() {
  return (
    <Side.Navigator
      layout={({ state, children }) => (
        <>
          {children}
          {/* Ignores the second half of a double tap that opens or closes the menu. */}
          <OnDemand when={getDrawerStatusFromState(state) === 'open'}>
            {() => <TapGuard key={getDrawerStatusFromState(state)} />}
          </OnDemand>
        </>
      )}
      drawerContent={({ state, navigation }) => (
        <Deferred now={getDrawerStatusFromState(state) === 'open'}>
          {() => <DrawerContainer close={navigation.closeDrawer} />}
        </Deferred>
      )}
      screenOptions={{
        headerShown: false,
        drawerType: 'front',
        drawerStyle: { width: DRAWER_WIDTH, borderTopRightRadius: 0, borderBottomRightRadius: 0 },
        overlayColor: appStyles.color.drawerOverlay,
      }}
    >
      <Side.Screen
        name="BottomTab"
        component={TabsBelowMenu}
        options={({ navigation }) => ({
          // With a screen pushed inside a tab, a swipe from the edge goes back instead.
          swipeEnabled: isTabAtRoot(navigation.getState().routes[0]?.state),
        })}
      />
    </Side.Navigator>
  );
}

/** What a signed-in resident sees: the tabs, and the account's screens, which cover them. */
export function MainNavigator() {
  const isPaymentOnly = useAppSelector(setupSelector.isPaymentOnly);
  return (
    <Root.Navigator screenLayout={screenLayout} screenOptions={{ headerShown: false }}>
      <Root.Screen name="DrawerNavigator" component={DrawerNavigator} />
      <Root.Group screenOptions={{ animation: 'slide_from_bottom' }}>
        <Root.Screen name="AppSettingsNavigator" component={AppSettingsNavigator} />
        <Root.Screen name="ProfileNavigator" component={ProfileNavigator} />
        <Root.Screen name="SimpleProfile" component={SimpleProfile} options={() => titledHeader('Profile')} />
        <Root.Screen
          name="UserProfile"
          component={UserProfileContainer}
          options={() => titledHeader('Profile')}
        />
        {!isPaymentOnly && (
          <>
            <Root.Screen name="UsersNavigator" component={UsersNavigator} />
            <Root.Screen
              name="Documents"
              component={DocumentsContainer}
              options={() => titledHeader('Property Policies')}
            />
          </>
        )}
      </Root.Group>
    </Root.Navigator>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
