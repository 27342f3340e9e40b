import type { FieldProps } from '@core/views/fields/Field';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { appStyles } from '@/theme';

const style = { width: 0.8 * appStyles.dimension.fullWidth };

/** The text field of the signed-out screens, without auto-correction. */
export const OnboardingField = (props: FieldProps) => (
  <TextInputWithBorder
    autoCapitalize="none"
    autoCorrect={false}
    spellCheck={false}
    style={style}
    {...props}
  />
);

export const PasswordField = (props: FieldProps) => (
  <OnboardingField secureTextEntry autoComplete="current-password" {...props} />
);
