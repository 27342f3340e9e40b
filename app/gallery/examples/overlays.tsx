import React, { useRef } from 'react';
import { ScrollView } from 'react-native';
import { actionSheet, alert, confirm } from '@core/views/overlays/dialogs';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { Modal } from '@/components/overlays/Modal';
import { SolidButton } from '@/components/buttons/SolidButton';
import { withConfirmDialog } from '@/components/overlays/withConfirmDialog';
import { Live, Note, type Examples } from '../example';

const Open = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <SolidButton small width={200} text={name} onPress={onPress} />
);

function OwnVisibility() {
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <Open name="Ask" onPress={() => sheet.current?.show()} />
      <BottomSheetWithButtons
        ref={sheet}
        titleText="Are you sure you want to leave this event?"
        text="Your place goes to the next neighbour on the list."
        buttons={[
          { text: 'Cancel', type: 'Type1', onPress: () => sheet.current?.hide() },
          { text: 'Yes', onPress: () => sheet.current?.hide() },
        ]}
      />
    </>
  );
}

const Event = withConfirmDialog(({ showDialog }) => (
  <Open
    name="Leave"
    onPress={() => showDialog({ text: 'Are you sure you wish to leave?', callback: () => alert('Left') })}
  />
));

const longText = 'The long terms of use.\n\n'.repeat(60);

export const overlays: Examples = {
  BottomSheet: [
    <Live key={1} start={false}>
      {(isVisible, set) => (
        <>
          <Open name="Open sheet" onPress={() => set(true)} />
          <BottomSheet
            isVisible={isVisible}
            onBackdropPress={() => set(false)}
            testID="sheet"
            label="A sheet"
          >
            <Note>Anything can stand here.</Note>
          </BottomSheet>
        </>
      )}
    </Live>,
    <Live key={2} start={false}>
      {(isVisible, set) => (
        <>
          <Open name="Open long sheet" onPress={() => set(true)} />
          <BottomSheet
            isVisible={isVisible}
            onBackdropPress={() => set(false)}
            testID="longSheet"
            label="A long sheet"
          >
            <ScrollView testID="terms">
              <Note>{longText}</Note>
            </ScrollView>
          </BottomSheet>
        </>
      )}
    </Live>,
  ],
  BottomSheetWithButtons: [
    <OwnVisibility key={1} />,
    <Live key={2} start={{ isVisible: false, checked: false }}>
      {({ isVisible, checked }, set) => (
        <>
          <Open name="Warn" onPress={() => set({ isVisible: true, checked })} />
          <BottomSheetWithButtons
            isVisible={isVisible}
            titleText="Your payment is on its way"
            checkBox={{
              checked,
              title: "Don't show again.",
              onPress: () => set({ isVisible, checked: !checked }),
            }}
            onBackdropPress={() => set({ isVisible: false, checked })}
            buttons={[{ text: 'Got it!', onPress: () => set({ isVisible: false, checked }) }]}
          />
        </>
      )}
    </Live>,
  ],
  Modal: [
    <Live key={1} start={false}>
      {(isVisible, set) => (
        <>
          <Open name="Open modal" onPress={() => set(true)} />
          <Modal isVisible={isVisible} onBackdropPress={() => set(false)}>
            <SolidButton text="Close" onPress={() => set(false)} />
          </Modal>
        </>
      )}
    </Live>,
  ],
  withConfirmDialog: [<Event key={1} />],
  dialogs: [
    <Open key={1} name="alert" onPress={() => alert('No camera', 'Allow the camera in the settings.')} />,
    <Open key={4} name="Long alert" onPress={() => alert('Terms', longText)} />,
    <Open
      key={2}
      name="confirm"
      onPress={() =>
        void confirm('Delete this code?', 'The lock forgets it at once.', 'Delete', 'destructive')
      }
    />,
    <Open
      key={3}
      name="actionSheet"
      onPress={() =>
        actionSheet(
          [
            { text: 'Take a photo' },
            { text: 'Select from library' },
            { text: 'Remove', style: 'destructive' },
            { text: 'Cancel', style: 'cancel' },
          ],
          'Add Photo',
        )
      }
    />,
  ],
};
