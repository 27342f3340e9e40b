import { useForm, useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useImagePicker } from '@core/hooks/useImagePicker';
import type { PickedFile } from '@core/platform/pickedFile';
import { SolidButton } from '@/components/buttons/SolidButton';
import { AvatarEditor } from '@/components/people/AvatarEditor';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import type { RegistrationParams } from '../../routes';
import { register } from '../../state/registrationWorkers';
import { RegistrationForm, type RegistrationValues } from './RegistrationForm';
import { kinds } from '../kinds';
import { track } from '../parts/track';
import { useOwner } from '../parts/useOwner';

type Props = NativeStackScreenProps<RegistrationParams, 'CreateRegistration'>;

export default function CreateRegistration({ route, navigation }: Props) {
  const { registrationType: type } = route.params;
  const kind = kinds[type];
  const owner = useOwner();
  const { control, handleSubmit, setValue } = useForm<RegistrationValues>({
    defaultValues: { values: kind.getNewValues(owner), files: {} },
  });
  const photo = useWatch({ control, name: 'files.photo' });
  const { run } = useAppStore();
  const [create, isCreating] = useServerAction(
    ({ values, files }: RegistrationValues) =>
      run(register, kind, owner, { values, send: () => kind.create(owner, values, files) }),
    {
      onDone(made) {
        if (!made) return;
        const { id: registrationId } = made;
        if (registrationId === undefined) navigation.goBack();
        else navigation.replace('RegistrationDetails', { registrationId, registrationType: type });
      },
    },
  );

  const setPhoto = (picked?: PickedFile) => picked && setValue('files.photo', picked);
  return (
    <ScreenWithStickyButton
      buttonText="Submit"
      isLoading={isCreating}
      onPress={() => {
        track(type, 'SUBMIT');
        void handleSubmit(create)();
      }}
    >
      {photo ? (
        <AvatarEditor picture={photo.uri} setImage={setPhoto} />
      ) : (
        <PictureSources onPick={setPhoto} />
      )}
      <RegistrationForm fields={kind.fields} control={control} />
    </ScreenWithStickyButton>
  );
}

function PictureSources({ onPick }: { onPick: (photo?: PickedFile) => void }) {
  const { takePhoto, selectPhoto } = useImagePicker({ isSquare: true });
  const button = { small: true, width: 0.5 * dimension.fullWidth };
  return (
    <View style={styles.sources}>
      <Text style={styles.title}>Upload Image</Text>
      <SolidButton {...button} text="take a photo" onPress={() => void takePhoto().then(onPick)} />
      <SolidButton {...button} text="photo library" onPress={() => void selectPhoto().then(onPick)} />
    </View>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  sources: {
    height: 0.7 * dimension.fullWidth,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    backgroundColor: theme.background,
  },
  title: { ...text.dialogTitle, marginBottom: space.s },
});
