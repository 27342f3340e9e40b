import { useRef } from 'react';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

/** Asks once more before it closes the account. */
export function CloseAccount({ closeMyAccount }: { closeMyAccount: () => void }) {
  const sheet = useRef<SheetHandle>(null);
  const hide = () => sheet.current?.hide();
  const close = () => {
    closeMyAccount();
    hide();
  };
  return (
    <>
      <UnderlinedTextButton
        text="Close my account"
        onPress={() => sheet.current?.show()}
        containerStyle={styles.button}
      />
      <BottomSheetWithButtons
        ref={sheet}
        guardTime={1000} // nothing brings a closed account back
        titleText="Are you sure you wish to close this account?"
        text="If you close this account, you can no longer access any account information"
        buttons={[
          { text: 'No', type: outlinedButtonTypes.TYPE1, onPress: hide },
          { text: 'Yes', onPress: close },
        ]}
      />
    </>
  );
}

const styles = { button: { alignSelf: 'center', marginVertical: appStyles.space.l } } as const;
