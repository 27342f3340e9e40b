import { type UseFormReturn, useWatch } from 'react-hook-form';
import { KeyboardAwareScrollView } from '@core/views/phone/keyboard';
import { AvatarEditor } from '@/components/people/AvatarEditor';
import { appStyles } from '@/theme';
import type { Kind } from '../kinds';
import { RegistrationForm, type RegistrationValues } from './RegistrationForm';

type Props = { kind: Kind; form: UseFormReturn<RegistrationValues>; picture?: string };

export function EditForm({ kind, form: { control, setValue }, picture }: Props) {
  const photo = useWatch({ control, name: 'files.photo' });
  return (
    <KeyboardAwareScrollView bottomOffset={100} style={styles.screen}>
      <AvatarEditor
        icon={kind.icon}
        picture={photo?.uri ?? picture}
        setImage={(picked) => setValue('files.photo', picked)}
      />
      <RegistrationForm fields={kind.fields} control={control} />
    </KeyboardAwareScrollView>
  );
}

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };
