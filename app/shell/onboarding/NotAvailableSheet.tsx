import { config } from '@core/config';
import { browser } from '@core/services/browser';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { useAppDispatch } from '@/store/hooks';
import { redirectBottomSheetAction } from '@/store/redirectBottomSheet/actions';
import { appStyles } from '@/theme';

const text =
  "We're sorry. The Tolva mobile app is not currently available for your property.\n\n" +
  ' Please click the "Login" button to access our mobile responsive website. Thanks!';

/** Leads residents whose property isn't in the app yet to the web application. */
export default function NotAvailableSheet({ isVisible }: { isVisible: boolean }) {
  const dispatch = useAppDispatch();
  const close = () => dispatch(redirectBottomSheetAction.showRedirectBotttomSheet(false));
  const openWebApp = () => {
    browser.open(config.OLD_WEB_APP_URL, false);
    close();
  };
  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      titleText={text}
      titleTextStyle={{ fontFamily: appStyles.font.type.medium }}
      onBackdropPress={close}
      buttons={[{ text: 'Login', onPress: openWebApp }]}
    />
  );
}
