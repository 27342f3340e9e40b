import { Linking } from 'react-native';
import { browser } from '@core/services/browser';
import { navigation } from '@core/services/navigation';
import { errorText } from '@core/utils/messages';
import { alert } from '@core/views/overlays/dialogs';
import { alexaSkillUrl, supportUrls } from '@/vocabulary/appConstants';
import type { TrackingEvent } from '@/vocabulary/trackingEvents';

export type DrawerItem = {
  label: string;
  event: TrackingEvent;
  open: () => void;
  /** Hidden from residents who only have payments. */
  forFullResident?: boolean;
};

function openAlexa() {
  Linking.openURL(alexaSkillUrl).catch((error: unknown) =>
    alert('Unable to open Alexa', errorText(error), [{ text: 'Okay', style: 'cancel' }]),
  );
}

const items: readonly DrawerItem[] = [
  { label: 'My Account', event: 'MY_ACCOUNT_CLICKED', open: () => navigation.navigate('ProfileNavigator') },
  {
    label: 'App Settings',
    event: 'APP_SETTINGS_CLICKED',
    open: () => navigation.navigate('AppSettingsNavigator'),
  },
  {
    label: 'Support Center',
    event: 'SUPPORT_CENTER_CLICKED',
    open: () => browser.open(supportUrls.TOLVA, false),
  },
  { label: 'Activate Alexa', event: 'OPEN_ALEXA_CLICKED', open: openAlexa, forFullResident: true },
  {
    label: 'Users',
    event: 'USERS_CLICKED',
    open: () => navigation.navigate('UsersNavigator'),
    forFullResident: true,
  },
];

export const getDrawerItems = (isPaymentOnly: boolean) =>
  items.filter(({ forFullResident }) => !(forFullResident && isPaymentOnly));
