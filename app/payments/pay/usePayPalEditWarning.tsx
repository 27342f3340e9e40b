import { useState } from 'react';
import { tracker } from '@core/services/tracker';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

type Options = {
  isOn: boolean;
  /** The resident has chosen whether to be warned the next time. */
  onChange: (isOn: boolean) => void;
};

/**
 * An edit voids the approval by PayPal, so the resident is asked first:
 * `const [beforeEdit, warning] = usePayPalEditWarning(…)`.
 */
export function usePayPalEditWarning({ isOn, onChange }: Options) {
  const [edit, setEdit] = useState<{ run: () => void }>();
  const [isOpen, setOpen] = useState(false);
  const [isLastTime, setLastTime] = useState(false);
  const close = () => setOpen(false);

  function run(change: () => void) {
    tracker.logEvent('OTP_GO_BACK_AND_EDIT_CLICKED');
    change();
  }
  function beforeEdit(change: () => void) {
    if (!isOn) return run(change);
    setEdit({ run: change });
    setOpen(true);
  }
  const view = (
    <BottomSheetWithButtons
      isVisible={isOpen}
      onBackdropPress={close}
      titleText="Are you sure wish to edit this payment?"
      text="By making any changes to this payment you will have to go through the steps for setting up PayPal again."
      checkBox={{
        title: "Don't show again.",
        checked: isLastTime,
        onPress: () => setLastTime(!isLastTime),
      }}
      buttons={[
        {
          text: 'NO',
          type: outlinedButtonTypes.TYPE1,
          onPress: () => {
            close();
            setLastTime(false);
          },
        },
        {
          text: 'YES',
          onPress: () => {
            close();
            onChange(!isLastTime);
            if (edit) run(edit.run);
          },
        },
      ]}
    />
  );
  return [beforeEdit, view] as const;
}
