import { useRef, useState } from 'react';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

export type Question = {
  title: string;
  text?: string;
  /** The item that the question is about. It is named in the sheet, which covers the list. */
  subject?: string;
  no?: string;
  onYes: () => void;
};

/**
 * Asks before something is done: `const [ask, question] = useQuestion()`. Render `question` in the sheet or screen,
 * not in the row that it is about: the answer may remove the row.
 */
export function useQuestion() {
  const sheet = useRef<SheetHandle>(null);
  const [asked, setAsked] = useState<Question>();
  const hide = () => sheet.current?.hide();

  function ask(question: Question) {
    setAsked(question);
    sheet.current?.show();
  }
  const view = (
    <BottomSheetWithButtons
      ref={sheet}
      titleText={asked?.title}
      text={[asked?.text, asked?.subject].filter(Boolean).join('\n\n')}
      buttons={[
        { text: asked?.no ?? 'Cancel', type: outlinedButtonTypes.TYPE1, onPress: hide },
        {
          text: 'Yes',
          onPress: () => {
            hide();
            asked?.onYes();
          },
        },
      ]}
    />
  );
  return [ask, view] as const;
}
