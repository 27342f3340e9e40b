import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Id, ScheduleState } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

type Code = { lockId: Id; codeId: Id };
/** What the thermostat screens change: a device, or what the schedule sets while people are at home or away. */
export type ThermostatParams = { deviceId: Id } | { side: ScheduleState };

export type SmartParams = {
  Home: undefined;
  History: undefined;
  Schedule: undefined;
  AddDevice: undefined;
  LockCodes: { id: Id };
  /** Without a code it is a new one. */
  CreateCode: { lockId: Id; type: string } | Code;
  ExtendCode: Code;
  ChangeMode: ThermostatParams;
  ChangeTemp: { deviceId: Id } | { side: ScheduleState; kind: 'heat' | 'cool' };
  ChangeScheduleType: undefined;
};

/** For `useNavigation` in the views of this stack. */
export type SmartNavigation = NativeStackNavigationProp<SmartParams>;

export const smartLinks: StackLinks<SmartParams> = {
  initialRouteName: 'Home',
  screens: {
    Home: '',
    History: 'history',
    Schedule: 'schedule',
    AddDevice: 'add-device',
    LockCodes: {},
    CreateCode: {},
    ExtendCode: {},
    ChangeMode: {},
    ChangeTemp: {},
    ChangeScheduleType: {},
  },
};
