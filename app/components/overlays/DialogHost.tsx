import React, { useState } from 'react';
import { Text } from 'react-native';
import { answerDialog, useDialog, type Choice, type Dialog } from '@core/views/overlays/dialogs';
import { Sheet } from '@core/views/overlays/Sheet';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';
import { DialogPanel, getDialogButtonWidth } from './DialogPanel';
import { Modal } from './Modal';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { SolidButton } from '../buttons/SolidButton';

type Props = { dialog: Dialog; choose: (choice: Choice) => void };

/** Shows the dialogs of `alert`, `confirm` and `actionSheet`. It is rendered once, at the root. */
export function DialogHost() {
  const current = useDialog();
  const [dialog, setDialog] = useState(current); // still shown while it fades out
  if (current && current !== dialog) setDialog(current);
  if (!dialog) return null;

  const choose = (choice?: Choice) => answerDialog(dialog, choice);
  const cancelling = dialog.choices.find(({ style }) => style === 'cancel');
  return (
    <>
      <Modal
        isVisible={current?.kind === 'alert'}
        role="alertdialog"
        label={dialog.title || dialog.message}
        animationIn="fadeIn"
        animationInTiming={160}
        animationOut="fadeOut"
        animationOutTiming={120}
        onBackdropPress={cancelling && (() => choose(cancelling))} // some alerts must be answered
      >
        {dialog.kind === 'alert' && <Answers dialog={dialog} choose={choose} />}
      </Modal>
      <Sheet
        open={current?.kind === 'sheet'}
        onClose={() => choose(cancelling)}
        label={dialog.title || 'Actions'}
        testID="action-sheet"
      >
        {dialog.kind === 'sheet' && <Actions dialog={dialog} choose={choose} />}
      </Sheet>
    </>
  );
}

const Answers = ({ dialog: { title, message, choices }, choose }: Props) => (
  <DialogPanel title={title} text={message}>
    {choices.map((choice) => {
      const button = {
        small: true,
        width: getDialogButtonWidth(choices.length),
        text: choice.text,
        testID: `dialog-${choice.text}`,
        onPress: () => choose(choice),
      };
      if (choice.style === 'cancel') return <OutlinedButton key={choice.text} {...button} />;
      const color = choice.style === 'destructive' ? appStyles.theme.getErrorText() : undefined;
      return <SolidButton key={choice.text} {...button} backgroundColor={color} />;
    })}
  </DialogPanel>
);

const Actions = ({ dialog: { title, choices }, choose }: Props) => (
  <>
    {!!title && (
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    )}
    {choices.map((choice) => (
      <Touchable
        key={choice.text}
        testID={`dialog-${choice.text}`}
        accessibilityLabel={choice.text}
        highlight={appStyles.theme.getBackground()}
        style={[styles.row, choice.style === 'cancel' && styles.apart]}
        onPress={() => choose(choice)}
      >
        <Text style={[styles.action, styles[choice.style ?? 'default']]}>{choice.text}</Text>
      </Touchable>
    ))}
  </>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  title: {
    ...text.sectionTitle,
    textAlign: 'center',
    paddingHorizontal: space.l,
    paddingBottom: space.s,
  },
  row: { minHeight: 56, paddingHorizontal: space.l, alignItems: 'center', justifyContent: 'center' },
  apart: { borderTopWidth: 1, borderColor: theme.line2, marginTop: space.s },
  action: { ...text.cardTitle, textAlign: 'center' },
  default: { color: theme.primaryText },
  cancel: { ...text.label, color: theme.text2 },
  destructive: { color: theme.errorText },
});
