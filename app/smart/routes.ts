import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';

export type LockCodesParams = { LockCodes: { id: Id }; CreateCode: undefined; ExtendCode: undefined };

export type SmartParams = {
  Home: undefined;
  History: undefined;
  Schedule: undefined;
  AddDevice: undefined;
  LockCodes: NavigatorScreenParams<LockCodesParams>;
  ChangeMode: undefined;
  ChangeTemp: undefined;
  ChangeScheduleType: undefined;
};

export const smartLinks: StackLinks<SmartParams> = {
  initialRouteName: 'Home',
  screens: {
    Home: '',
    History: 'history',
    Schedule: 'schedule',
    AddDevice: 'add-device',
    LockCodes: { initialRouteName: 'LockCodes', screens: { LockCodes: {}, CreateCode: {}, ExtendCode: {} } },
    ChangeMode: {},
    ChangeTemp: {},
    ChangeScheduleType: {},
  },
};
