import { browser } from '@core/services/browser';
import { deviceInfo } from '@core/services/deviceInfo';
import { alert } from '@core/views/overlays/dialogs';
import { authAction } from '@/store/authorization/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { ListScreen } from './ListScreen';

export function SettingsContainer() {
  const dispatch = useAppDispatch();
  const termsLink = useAppSelector(termsAndConditionsSelector.getLink);

  const logOut = () =>
    alert('Log out', 'Are you sure you want to log out?', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Log out', onPress: () => dispatch(authAction.deauth('everything')) },
    ]);

  return (
    <ListScreen
      primaryText="Tolva App"
      secondaryText={`version ${deviceInfo.getReadableVersion()}`}
      data={[
        { text: 'Terms and Conditions', onPress: () => browser.open(termsLink) },
        { text: 'Log out', onPress: logOut },
      ]}
    />
  );
}
