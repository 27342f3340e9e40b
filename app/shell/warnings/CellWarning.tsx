import { browser } from '@core/services/browser';
import { tracker } from '@core/services/tracker';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { connectHubArticleUrl } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { warningStyles } from './warningStyles';

type Props = { showCellWarning: boolean; hideCellWarning: () => void };

/** The page opens after this time, because iOS can't open one while a sheet is closing. */
const PAGE_DELAY = 600;

export default function CellWarning({ showCellWarning, hideCellWarning }: Props) {
  function openHowToPage() {
    hideCellWarning();
    tracker.logEvent('CONNECT_HUB_TO_INTERNET_PAGE_OPENED');
    setTimeout(() => browser.open(connectHubArticleUrl), PAGE_DELAY);
  }
  return (
    <BottomSheetWithButtons
      isVisible={showCellWarning}
      titleText={appMessages.cellularWarningTitle}
      titleTextStyle={warningStyles.title}
      text={appMessages.cellularWarningText}
      buttons={[
        { text: 'Show Me How', onPress: openHowToPage },
        { text: 'Okay', onPress: hideCellWarning },
      ]}
      testID="cellWarning"
    />
  );
}
