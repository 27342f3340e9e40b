import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import type { StackLinks } from '@/navigation/routes';
import type { RegistrationType } from '@/vocabulary/appConstants';

/** The two tabs of the work orders. */
export const workOrderTabIndexes = { SUBMIT: 0, HISTORY: 1 } as const;

const { SUBMIT, HISTORY } = workOrderTabIndexes;
/** Parameters from a URL are texts. */
const readTab = (text: string) => (text === String(HISTORY) ? HISTORY : SUBMIT);

export type WorkOrderParams = {
  WorkOrder: { WORK_ORDER_TAB_INDEX?: number } | undefined;
  WorkOrderEmergency: undefined;
};
export type PackagesParams = { Packages: undefined; Package: { packageId: Id } };
export type RegistrationParams = {
  Registration: undefined;
  RegistrationDetails: { registrationType: RegistrationType; registrationId: Id };
  CreateRegistration: { registrationType: RegistrationType };
};

export type PropertyParams = {
  Property: undefined;
  AccessCode: undefined;
  WorkOrder: NavigatorScreenParams<WorkOrderParams> | undefined;
  Packages: NavigatorScreenParams<PackagesParams> | undefined;
  Registration: NavigatorScreenParams<RegistrationParams> | undefined;
};

export const propertyLinks: StackLinks<PropertyParams> = {
  initialRouteName: 'Property',
  screens: {
    Property: '',
    AccessCode: 'access-code',
    WorkOrder: {
      path: 'work-order',
      initialRouteName: 'WorkOrder',
      screens: { WorkOrder: { path: '', parse: { WORK_ORDER_TAB_INDEX: readTab } }, WorkOrderEmergency: {} },
    },
    Packages: {
      path: 'packages',
      initialRouteName: 'Packages',
      screens: { Packages: '', Package: ':packageId' },
    },
    Registration: {
      path: 'registration',
      initialRouteName: 'Registration',
      screens: { Registration: '', RegistrationDetails: {}, CreateRegistration: {} },
    },
  },
};
