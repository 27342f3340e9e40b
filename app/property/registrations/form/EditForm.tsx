import { KeyboardAwareScrollView } from '@core/views/phone/keyboard';
import { AvatarEditor } from '@/components/people/AvatarEditor';
import { appStyles } from '@/theme';
import type { Kind } from '../kinds';
import { RegistrationForm, type RegistrationFormProps, withFiles } from './RegistrationForm';

type Props = Omit<RegistrationFormProps, 'fields'> & { kind: Kind; picture?: string };

/** The form under the stored picture, which can be exchanged. */
export const EditForm = ({ kind, picture, ...props }: Props) => (
  <KeyboardAwareScrollView bottomOffset={100} style={styles.screen}>
    <AvatarEditor
      icon={kind.icon}
      picture={props.form.files.photo?.uri ?? picture}
      setImage={(photo) => props.changeForm(withFiles({ photo }))}
    />
    <RegistrationForm fields={kind.fields} {...props} />
  </KeyboardAwareScrollView>
);

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };
