import { useRef } from 'react';
import { useNavigation } from '@react-navigation/native';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

type Props = {
  /** What is being cancelled: "payment process". */
  type?: string;
  text?: string;
  /** Replaces the confirmation. */
  onPress?: () => void;
  /** Called after leaving. */
  onExit?: () => void;
};

/** Leaves a wizard after a confirmation. */
export function ExitButton({ type = '', text = `exit & cancel ${type}`, onPress, onExit }: Props) {
  const navigation = useNavigation();
  const question = useRef<SheetHandle>(null);
  const hide = () => question.current?.hide();

  function leave() {
    hide();
    navigation.goBack();
    onExit?.();
  }
  return (
    <>
      <UnderlinedTextButton
        text={text.trim()}
        onPress={onPress ?? (() => question.current?.show())}
        containerStyle={place}
      />
      <BottomSheetWithButtons
        ref={question}
        titleText="Are you sure you wish to exit and cancel this payment process?"
        buttons={[
          { text: 'No', type: outlinedButtonTypes.TYPE1, onPress: hide },
          { text: 'Yes', onPress: leave },
        ]}
      />
    </>
  );
}

const place = { alignSelf: 'center', marginTop: appStyles.space.l } as const;
