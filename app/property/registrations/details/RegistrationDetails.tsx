import { useEffect, useLayoutEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { HeaderRight } from '@/components/screens/HeaderRight';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import { registrationAction } from '../../state/actions';
import { registrationSelector } from '../../state/selectors';
import { EditForm } from '../form/EditForm';
import type { RegistrationValues } from '../form/RegistrationForm';
import type { Kind, Owner, Registration } from '../kinds';
import { track } from '../track';
import { useRegister } from '../useRegister';
import { RegistrationView } from './RegistrationView';

type Props = { kind: Kind; owner: Owner; stored: Registration };

/** Shows a registration, and lets the resident change it in place. */
export function RegistrationDetails({ kind, owner, stored }: Props) {
  const { type } = kind;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [registration, setRegistration] = useState(stored);
  const [isEditing, setEditing] = useState(false);
  const form = useForm<RegistrationValues>();

  const [save, isSaving] = useServerAction(
    ({ values, files }: RegistrationValues) => registration.update(owner, values, files),
    {
      explain: (error) => appMessages.failedToUpdateRegistration(type, error),
      onDone(changed) {
        setRegistration(changed);
        setEditing(false);
      },
    },
  );

  const [isResent, setResent] = useState(false);
  const [register, isResending] = useRegister(kind, owner, () => setResent(true));
  const { values, resend } = registration;

  const removal = useAppSelector(registrationSelector.getRemoved)[`${type}/${registration.id}`];
  const isFocused = useIsFocused();
  const isOver = isResent || removal === 'done';
  useEffect(() => {
    if (isOver && isFocused) navigation.goBack();
  }, [isOver, isFocused, navigation]);

  useLayoutEffect(() => {
    const edit = () => {
      track(type, 'EDIT_CLICKED');
      form.reset({ values, files: {} });
      setEditing(true);
    };
    const button = isEditing ? (
      <HeaderRight text="Save" onPress={() => void form.handleSubmit(save)()} />
    ) : (
      <HeaderRight text="Edit" onPress={edit} />
    );
    const headerRight = () => (
      <View>
        {button}
        <TapGuard key={String(isEditing)} />
      </View>
    );
    navigation.setOptions({ headerRight });
  });

  if (!isEditing)
    return (
      <RegistrationView
        registration={registration}
        kind={kind}
        isDeleting={removal === 'asked'}
        isResending={isResending}
        resend={resend && (() => register({ values, send: () => resend(owner) }))}
        remove={() => {
          track(type, 'DELETE_CLICKED');
          dispatch(registrationAction.deleteRegistration(type, registration.id));
        }}
      />
    );
  return (
    <View style={styles.fill}>
      <EditForm kind={kind} picture={registration.image} form={form} />
      {isSaving && (
        <View style={styles.cover}>
          <JumpingDots />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, cover: StyleSheet.absoluteFill });
