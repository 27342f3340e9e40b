import { useRef } from 'react';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

/** Asks for confirmation first. */
export function DeactivateLink({ onDeactivate }: { onDeactivate: () => void }) {
  const question = useRef<SheetHandle>(null);
  const hide = () => question.current?.hide();
  return (
    <>
      <UnderlinedTextButton
        text="Deactivate Credit Reporting"
        onPress={() => question.current?.show()}
        containerStyle={place}
      />
      <BottomSheetWithButtons
        ref={question}
        titleText="Deactivating credit reporting will stop all payment reporting to credit bureaus and remove any future benefits of the service. Do you want to proceed?"
        buttons={[
          { text: 'No, go back', onPress: hide },
          {
            text: 'Yes, deactivate',
            type: outlinedButtonTypes.TYPE1,
            onPress: () => {
              hide();
              onDeactivate();
            },
          },
        ]}
      />
    </>
  );
}

const place = { alignSelf: 'center', marginHorizontal: appStyles.space.l } as const;
