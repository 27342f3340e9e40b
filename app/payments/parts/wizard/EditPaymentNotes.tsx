import { useState } from 'react';
import { Text, View } from 'react-native';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { TextInputWithLabel } from '@/components/fields/TextInputWithLabel';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';
import { usePayments } from '../../state/usePaymentContext';
import { LightButton } from '../LightButton';

type Props = {
  value: string;
  onSave: (notes: string) => void;
  /** Replaces the default button. */
  renderButton?: (open: () => void) => React.ReactNode;
};

/** Edits the payment's note, where the property has enabled notes. */
export function EditPaymentNotes({ value, onSave, renderButton }: Props) {
  const isEnabled = usePayments(({ pmSettings }) => pmSettings?.paymentNotesEnabled);
  const [draft, setDraft] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const open = () => setOpen(true);

  function save() {
    close();
    setDraft(undefined);
    onSave(draft ?? value);
  }
  if (!isEnabled) return null;
  return (
    <>
      {renderButton ? (
        renderButton(open)
      ) : (
        <LightButton
          text={value ? 'Edit payment Note' : 'Add a payment Note'}
          icon="document-text-outline"
          onPress={open}
        />
      )}
      <BottomSheetWithButtons
        isVisible={isOpen}
        onBackdropPress={close}
        renderContent={() => (
          <View style={styles.content}>
            <Text role="heading" style={styles.title}>
              Payment Note
            </Text>
            <TextInputWithLabel
              label="Note Content"
              multiline
              grows={false}
              value={draft ?? value}
              onChangeText={setDraft}
              style={styles.field}
            />
          </View>
        )}
        buttons={[
          { text: 'Cancel', type: outlinedButtonTypes.TYPE1, onPress: close },
          { text: 'Save', onPress: save },
        ]}
      />
    </>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m, padding: space.l },
  title: text.sectionTitle,
  field: { width: dimension.fullWidth - 2 * space.l, height: 0.2 * dimension.fullHeight },
});
