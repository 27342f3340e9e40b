import type { ReactElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { HeaderBackButton } from '@/components/screens/HeaderBackButton';
import { getTabScreenNavigationOptions } from '@/navigation/headers/getTabScreenNavigationOptions';
import { titledHeader } from '@/navigation/headers/titledHeader';
import { lazyScreen } from '@/navigation/lazyScreen';
import { homeScreenLayout, screenLayout } from '@/navigation/screenLayout';
import { useAppDispatch } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';
import { appStyles } from '@/theme';
import { HomeContainer } from './home/HomeContainer';
import { DeviceScreen } from './parts/DeviceScreen';
import type { SmartParams } from './routes';

const DeviceHistory = lazyScreen(() => import('./history/DeviceHistory'));
const AddDevice = lazyScreen(() => import('./addDevice/AddDevice'));
const LockCodesContainer = lazyScreen(() => import('./lockCodes/LockCodesContainer'));
const CreateCode = lazyScreen(() => import('./lockCodes/CreateCode'));
const ExtendCode = lazyScreen(() => import('./lockCodes/ExtendCode'));
const Schedule = lazyScreen(() => import('./schedule/Schedule'));
const ChangeModeContainer = lazyScreen(() => import('./thermostat/ChangeModeContainer'));
const ChangeTempContainer = lazyScreen(() => import('./thermostat/ChangeTempContainer'));
const ScheduleTypes = lazyScreen(() => import('./schedule/ScheduleTypes'));

const Stack = createNativeStackNavigator<SmartParams>();

/** A header with only a back button. White buttons need a dark spot behind them, since some backgrounds are light. */
const backOver = (getColor: () => string, style?: ViewStyle) => (): NativeStackNavigationOptions => ({
  headerTitle: () => null,
  headerTransparent: true,
  headerShadowVisible: false,
  headerBackVisible: false,
  headerLeft: () => (
    <View style={style}>
      <HeaderBackButton hasText color={getColor()} />
    </View>
  ),
});
const primaryBack = backOver(appStyles.theme.getPrimary);
const whiteBack = backOver(() => 'white', {
  paddingRight: appStyles.space.m,
  borderRadius: appStyles.radius.round,
  backgroundColor: appStyles.setAlpha(appStyles.color.primaryDark25, 0.45),
});

type Opened = { route: { params?: SmartParams[keyof SmartParams] }; children: ReactElement };

const deviceLayout = ({ route, children }: Opened) => (
  <DeviceScreen params={route.params}>{screenLayout({ children })}</DeviceScreen>
);

export default function SmartNavigator() {
  const dispatch = useAppDispatch();
  /** Others at home change the schedule too, so the screens that show it read the unit at each visit. */
  const readsSchedule = { focus: () => dispatch(unitAction.refreshUnit()) };
  return (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen
        name="Home"
        component={HomeContainer}
        options={getTabScreenNavigationOptions}
        listeners={readsSchedule}
      />
      <Stack.Screen name="History" component={DeviceHistory} options={titledHeader('History')} />
      <Stack.Screen
        name="Schedule"
        component={Schedule}
        layout={homeScreenLayout}
        listeners={readsSchedule}
        options={titledHeader('Schedule')}
      />

      <Stack.Group screenLayout={deviceLayout} screenOptions={{ animation: 'slide_from_bottom' }}>
        <Stack.Screen name="AddDevice" component={AddDevice} options={{ headerShown: false }} />
        <Stack.Screen name="LockCodes" component={LockCodesContainer} options={primaryBack} />
        <Stack.Screen name="CreateCode" component={CreateCode} options={primaryBack} />
        <Stack.Screen name="ExtendCode" component={ExtendCode} options={primaryBack} />
        <Stack.Screen name="ChangeMode" component={ChangeModeContainer} options={primaryBack} />
        <Stack.Screen name="ChangeTemp" component={ChangeTempContainer} options={whiteBack} />
        <Stack.Screen
          name="ChangeScheduleType"
          component={ScheduleTypes}
          layout={homeScreenLayout}
          options={primaryBack}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}
