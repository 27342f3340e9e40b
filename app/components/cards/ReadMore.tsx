import React, { useRef } from 'react';
import { appStyles, createThemedStyles } from '@/theme';
import { BottomSheetWithButtons, type SheetHandle } from '../overlays/BottomSheetWithButtons';
import { UnderlinedTextButton } from '../buttons/UnderlinedTextButton';

/** A link to the full text of what is shown shortened. */
export function ReadMore({ titleText, text }: { titleText?: string; text?: string }) {
  const sheet = useRef<SheetHandle>(null);
  const hide = () => sheet.current?.hide();
  return (
    <>
      <UnderlinedTextButton text="Read More" textStyle={styles.link} onPress={() => sheet.current?.show()} />
      <BottomSheetWithButtons
        ref={sheet}
        titleText={titleText}
        text={text}
        textStyle={styles.text}
        buttons={[{ text: 'Got it!', onPress: hide }]}
      />
    </>
  );
}

const styles = createThemedStyles({
  link: { fontSize: appStyles.text.caption.fontSize },
  text: { textAlign: 'left' }, // many lines are hard to read when they are centred
});
