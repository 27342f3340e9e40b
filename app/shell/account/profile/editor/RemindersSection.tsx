import { useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { FrequencyField, ReminderDate, ProfilePhone, ProfileText, TICKED_INSET } from './fields';
import type { ProfileForm } from './form';
import { formStyles } from './formStyles';

export const RemindersSection = ({ firstDay }: { firstDay: string }) => (
  <View style={formStyles.fields}>
    <Receivers kind="email" />
    <Receivers kind="mobile" />
    <FrequencyField />
    <ReminderDate label="Delivery Start Date" name="reminder.dateToSend" minimumDate={firstDay} />
  </View>
);

const kinds = {
  email: {
    Field: ProfileText,
    look: { keyboardType: 'email-address', autoComplete: 'email' },
    first: { label: 'Email', name: 'reminder.email' },
    second: { label: 'Secondary Email', name: 'reminder.altEmail' },
  },
  mobile: {
    Field: ProfilePhone,
    look: undefined,
    first: { label: 'Mobile Number', name: 'reminder.mobile' },
    second: { label: 'Secondary Mobile Number', name: 'reminder.altMobile' },
  },
} as const;

/** The field for the address or number that gets the reminder, and a second one on demand. */
function Receivers({ kind }: { kind: keyof typeof kinds }) {
  const { Field, look, first, second } = kinds[kind];
  const { setValue } = useFormContext<ProfileForm>();
  const values = useWatch<ProfileForm, [typeof first.name, typeof second.name]>({
    name: [first.name, second.name],
  });
  const [hasFirst, hasSecond] = values.map(Boolean);

  // The two values when the second field was added. The field stays until one of them changes.
  const [askedAt, setAskedAt] = useState<string>();
  const now = values.join('\n');
  if (askedAt !== undefined && askedAt !== now) setAskedAt(undefined);
  const isSecondShown = hasFirst && (hasSecond || askedAt === now);

  return (
    <>
      <Field
        {...look}
        {...first}
        hasTick
        accessory={
          hasFirst &&
          !isSecondShown && (
            <FieldButton
              icon="add-circle-outline"
              label={`Add ${second.label}`}
              onPress={() => setAskedAt(now)}
            />
          )
        }
      />
      {isSecondShown && (
        <View style={styles.second}>
          <Field
            {...look}
            {...second}
            autoFocus={askedAt === now}
            accessory={
              <FieldButton
                icon="close"
                label={`Remove ${second.label}`}
                onPress={() => {
                  setValue(second.name, '', { shouldDirty: true });
                  setAskedAt(undefined);
                }}
              />
            }
          />
        </View>
      )}
    </>
  );
}

const FieldButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.button}>
    <Icon name={icon} color={appStyles.theme.getPrimaryText()} />
  </Touchable>
);

const styles = {
  second: { marginLeft: TICKED_INSET },
  button: {
    width: appStyles.touchTarget,
    height: appStyles.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
} as const;
