import { type Ref, useImperativeHandle, useRef } from 'react';
import { Linking } from 'react-native';
import { BottomSheetWithButtons, type SheetHandle } from '@/components/overlays/BottomSheetWithButtons';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';

/** Leads to the settings when camera access was denied: the phone asks only once. */
export function CameraAccessSheet({ ref }: { ref: Ref<SheetHandle> }) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const hide = () => sheet.current?.hide();
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show(), hide }));

  async function openSettings() {
    hide();
    try {
      await Linking.openSettings();
    } catch {
      dispatch(messageAction.showMessage(appMessages.failedToOpenAppSettings, { isAnswer: true }));
    }
  }
  return (
    <BottomSheetWithButtons
      ref={sheet}
      titleText="Camera Access"
      text="Access to the camera must first be granted before you will be permitted to use this feature. To complete this update, please click the button below to open the settings and allow the Tolva app to access the camera of your device."
      buttons={[{ text: 'Open Settings', onPress: () => void openSettings() }]}
    />
  );
}
