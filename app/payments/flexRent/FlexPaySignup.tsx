import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnMount } from '@core/hooks/useOnMount';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { residentAction } from '@/store/resident/actions';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { TitleBar } from '../parts/TitleBar';
import { getHasValidAddress } from '../rules/resident';
import { AddressInfo } from './AddressInfo';
import { FlexRentPage } from './FlexRentPage';

type Props = {
  /** The resident has left without joining. */
  onClose: () => void;
  /** The resident has joined. */
  onSignup: () => void;
};

/** The sign-up for Flexible Rent. The partner needs the resident's address, so the form for it comes first. */
export function FlexPaySignup({ onClose, onSignup }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { isUpdatingResident, ...resident } = useAppSelector((state) => state.resident);
  const hasAddress = getHasValidAddress(resident);
  useOnMount(() => {
    if (!hasAddress) dispatch(residentAction.fetchResident());
  });

  const isOver = useRef(false);
  /** The partner's page may still send messages while the screen closes. Only the first one counts. */
  function end(go: () => void) {
    if (isOver.current) return;
    isOver.current = true;
    go();
  }
  const close = () => end(onClose);
  const fail = () =>
    end(() => {
      dispatch(messageAction.showMessage(appMessages.flexRentSignupError));
      onClose();
    });

  const [hasEntered, setEntered] = useState(false);
  // `isUpdatingResident` is undefined until the first request, which is only needed without an address.
  const isLoading = isUpdatingResident ?? !hasAddress;
  /** The form stays while it is saved: a refusal must not empty it. */
  const waiting = hasEntered ? 'address' : 'loading';
  const step = isLoading ? waiting : hasAddress ? 'application' : 'address';
  return (
    <View style={styles.screen}>
      <TitleBar title="Sign up for Flexible Rent" onClose={close} />
      <View style={[styles.content, step === 'application' && { paddingBottom: bottom }]}>
        {step === 'loading' && <JumpingDots />}
        {step === 'address' && (
          <AddressInfo
            resident={resident}
            isSaving={isLoading}
            onSave={(values) => {
              setEntered(true);
              dispatch(residentAction.updateResident(values));
            }}
            onClose={close}
          />
        )}
        {step === 'application' && (
          <FlexRentPage
            page="application"
            onClose={(hasJoined) => end(hasJoined ? onSignup : onClose)}
            onError={fail}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flex: 1 },
});
