import { browser } from '@core/services/browser';
import { deviceInfo } from '@core/services/deviceInfo';
import { alert } from '@core/views/overlays/dialogs';
import { authAction } from '@/store/authorization/actions';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { termsAndConditionsSelector } from '@/store/termsAndConditions/selectors';
import { textsSelector } from '@/store/texts/selectors';
import { ListScreen } from './ListScreen';

export function SettingsContainer() {
  const { dispatch, getState } = useAppStore();
  const termsLink = useAppSelector(termsAndConditionsSelector.getLink);

  function logOut() {
    const question = 'Are you sure you want to log out?';
    const warning = 'A message or comment you wrote has not been sent yet. It may be lost if you log out.';
    alert('Log out', textsSelector.isSomethingUnsent(getState()) ? `${warning}\n\n${question}` : question, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Log out', onPress: () => dispatch(authAction.deauth('everything')) },
    ]);
  }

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
