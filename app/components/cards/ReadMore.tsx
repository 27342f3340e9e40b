import React, { useRef } from 'react';
import { appStyles } from '@/theme';
import { BottomSheetWithButtons, type SheetHandle } from '../overlays/BottomSheetWithButtons';
import { UnderlinedTextButton } from '../buttons/UnderlinedTextButton';

/** A link to the whole of a text that is shown shortened. */
export function ReadMore({ titleText, text }: { titleText?: string; text?: string }) {
  const sheet = useRef<SheetHandle>(null);
  const hide = () => sheet.current?.hide();
  return (
    <>
      <UnderlinedTextButton
        text="Read More"
        textStyle={{ fontSize: appStyles.font.size.xxs }}
        onPress={() => sheet.current?.show()}
      />
      <BottomSheetWithButtons
        ref={sheet}
        titleText={titleText}
        text={text}
        buttons={[{ text: 'Got it!', onPress: hide }]}
        onSwipeComplete={hide}
      />
    </>
  );
}
