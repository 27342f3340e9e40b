import { useEffect, useLayoutEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { Id } from '@core/api/types';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { HeaderRight } from '@/components/screens/HeaderRight';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { deleteRegistration, register, updateRegistration } from '../../state/registrationWorkers';
import { registrationSelector } from '../../state/selectors';
import { EditForm } from '../form/EditForm';
import type { RegistrationValues } from '../form/RegistrationForm';
import type { Kind, Owner, Registration } from '../kinds';
import { track } from '../parts/track';
import { RegistrationView } from './RegistrationView';

type Props = { kind: Kind; owner: Owner; stored: Registration };

/** View mode and edit mode of a registration. */
export function RegistrationDetails({ kind, owner, stored }: Props) {
  const { type } = kind;
  const { run } = useAppStore();
  const navigation = useNavigation();
  /** What was saved here is shown until the record is read again. */
  const [saved, setSaved] = useState({ over: stored, registration: stored });
  /** The record as it was when the form was opened. Only what the resident has changed since is sent. */
  const [edited, setEdited] = useState<Registration>();
  const registration = edited ?? (saved.over === stored ? saved.registration : stored);
  const form = useForm<RegistrationValues>();

  const [save, isSaving] = useServerAction(
    ({ values, files }: RegistrationValues) =>
      run(updateRegistration, kind, owner, registration, values, files),
    {
      onDone(changed) {
        if (!changed) return;
        setSaved({ over: stored, registration: changed });
        setEdited(undefined);
      },
    },
  );

  const [isResent, setResent] = useState(false);
  const { id, values, resend } = registration;
  const [sendAgain, isResending] = useServerAction(
    (send: () => Promise<Id | undefined>) =>
      run(register, kind, owner, { values, known: [{ id: String(id) }], send }),
    { onDone: (made) => made && setResent(true) },
  );

  const key = `${type}/${id}` as const;
  const isRemoved = useAppSelector(registrationSelector.getRemoved).includes(key);
  const isHidden = useAppSelector(registrationSelector.getHidden).includes(key);
  const isFocused = useIsFocused();
  const isOver = isResent || isRemoved;
  useEffect(() => {
    if (isOver && isFocused) navigation.goBack();
  }, [isOver, isFocused, navigation]);

  useLayoutEffect(() => {
    const edit = () => {
      track(type, 'EDIT_CLICKED');
      form.reset({ values, files: {} });
      setEdited(registration);
    };
    const button = edited ? (
      <HeaderRight
        text="Save"
        onPress={() => {
          Keyboard.dismiss();
          void form.handleSubmit(save)();
        }}
      />
    ) : (
      <HeaderRight text="Edit" onPress={edit} />
    );
    const headerRight = () => (
      <View>
        {button}
        <TapGuard key={String(!!edited)} />
      </View>
    );
    navigation.setOptions({ headerRight });
  });

  if (!edited)
    return (
      <RegistrationView
        registration={registration}
        kind={kind}
        isDeleting={isHidden}
        isResending={isResending}
        resend={resend && (() => sendAgain(() => resend(owner)))}
        remove={() => {
          track(type, 'DELETE_CLICKED');
          void run(deleteRegistration, kind, owner, id);
        }}
      />
    );
  return (
    <>
      {isSaving && <JumpingDots />}
      <View style={isSaving ? styles.hidden : styles.fill}>
        <EditForm kind={kind} picture={registration.image} form={form} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' }, // can't be edited while it is sent, but keeps the input in case that fails
});
