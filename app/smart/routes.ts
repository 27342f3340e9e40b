import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Id, ScheduleState } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

type Code = { lockId: Id; codeId: Id };
/** The thermostat screens change either a device or one side of the schedule. */
export type ThermostatParams = { deviceId: Id } | { side: ScheduleState };

export type SmartParams = {
  Home: undefined;
  History: undefined;
  Schedule: undefined;
  AddDevice: undefined;
  LockCodes: { lockId: Id };
  /** Creates a code of a type, or edits one. */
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
