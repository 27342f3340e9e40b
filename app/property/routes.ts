import type { NavigatorScreenParams } from '@react-navigation/native';
import type { Id, MobileSettings } from '@core/api/types';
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

const hasRegistrations = (settings: MobileSettings) =>
  settings.pet_registration || settings.vehicle_registration || settings.visitor_registration;

export type PropertyParams = {
  Property: undefined;
  AccessCode: undefined;
  WorkOrder: NavigatorScreenParams<WorkOrderParams> | undefined;
  Packages: NavigatorScreenParams<PackagesParams> | undefined;
  Registration: NavigatorScreenParams<RegistrationParams> | undefined;
};

/** Features that the property has switched off have no address. Links to them open the portal, like unknown links. */
export const createPropertyLinks = (settings: MobileSettings): StackLinks<PropertyParams> => ({
  initialRouteName: 'Property',
  screens: {
    Property: { path: '', alias: ['*'] },
    AccessCode: settings.access_code ? 'access-code' : {},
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
    Registration: hasRegistrations(settings)
      ? {
          path: 'registration',
          initialRouteName: 'Registration',
          screens: { Registration: '', RegistrationDetails: {}, CreateRegistration: {} },
        }
      : {},
  },
});
