import { useState } from 'react';
import { tracker } from '@core/services/tracker';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { chatAction } from '../state/actions';
import { chatSelector } from '../state/selectors';

/** Asks for confirmation before a notification is dismissed. */
export function DismissNotificationContainer() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(chatSelector.isDismissWarningVisible);
  const [doNotShowAgain, setDoNotShowAgain] = useState(false);
  const hide = () => dispatch(chatAction.hideDismissWarning());

  function dismiss() {
    tracker.logEvent('CHAT_DISMISS_CONFIRM_CLICKED');
    dispatch(chatAction.dismissNotificationInsideWarning(doNotShowAgain));
  }
  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      onBackdropPress={hide}
      titleText="Are you sure you wish to dismiss this notification?"
      text="You can always see any dismissed messages from the history"
      checkBox={{
        checked: doNotShowAgain,
        title: "Don't show again.",
        onPress: () => setDoNotShowAgain(!doNotShowAgain),
      }}
      buttons={[
        { text: 'NO', type: 'Type1', onPress: hide },
        { text: 'YES', onPress: dismiss },
      ]}
    />
  );
}
