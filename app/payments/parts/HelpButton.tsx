import { useRef } from 'react';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  /** The subject, for screen readers. */
  about: string;
  titleText?: string;
  text?: string;
};

/** Opens an explanation. */
export function HelpButton({ about, ...texts }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const hide = () => sheet.current?.hide();
  return (
    <>
      <TouchableImage
        imageSource="information-circle-outline"
        accessibilityLabel={`About ${about}`}
        onPress={() => sheet.current?.show()}
        imageStyle={styles.icon}
      />
      <BottomSheetWithButtons ref={sheet} {...texts} buttons={[{ text: 'Got it!', onPress: hide }]} />
    </>
  );
}

const styles = createThemedStyles({ icon: { width: 20, height: 20, tintColor: appStyles.theme.text2 } });
