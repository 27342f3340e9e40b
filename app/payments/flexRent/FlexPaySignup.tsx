import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { useServerAction, useServerData } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { fetchResident, updateResident } from '@/store/resident/workers';
import { appStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { TitleBar } from '../parts/TitleBar';
import { type AddressValues, getHasValidAddress } from '../rules/resident';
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
  const { run } = useAppStore();
  const { bottom } = useSafeAreaInsets();
  const resident = useAppSelector((state) => state.resident);
  const hasAddress = getHasValidAddress(resident);
  const { isFetching } = useServerData(async () => {
    if (!hasAddress) await run(fetchResident);
  });
  const [save, isSaving] = useServerAction((entered: AddressValues) => run(updateResident, entered));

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
      dispatch(messageAction.showMessage(appMessages.flexRentSignupError, { isAnswer: true }));
      onClose();
    });

  return (
    <View style={styles.screen}>
      <TitleBar title="Sign up for Flexible Rent" onClose={close} />
      <View style={[styles.content, hasAddress && { paddingBottom: bottom }]}>
        {isFetching ? (
          <JumpingDots />
        ) : hasAddress ? (
          <FlexRentPage
            page="application"
            onClose={(hasJoined) => end(hasJoined ? onSignup : onClose)}
            onError={fail}
          />
        ) : (
          <AddressInfo resident={resident} isSaving={isSaving} onSave={save} onClose={close} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flex: 1 },
});
