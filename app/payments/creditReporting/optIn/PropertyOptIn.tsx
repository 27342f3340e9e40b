import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TextSwitch } from '@/components/buttons/TextSwitch';
import { FormText } from '@/components/form/fields';
import { schemaResolver } from '@/components/form/schemaResolver';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { useQuestion } from '../../parts/useQuestion';
import { NameField } from '../../parts/forms/NameField';
import { getOptInSchema } from '../../parts/forms/personForms';
import { StateSelect } from '../../parts/forms/StateSelect';
import { usePaymentContext } from '../../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';
import { BirthDate, LeaseEndDate, SsnField } from './fields';
import { MonthToMonthCheckBox } from './MonthToMonthCheckBox';
import { getEditValues, getInput, isButtonDisabled, type OptInFormValues } from './values';

const resolver = schemaResolver<OptInFormValues>(getOptInSchema());

type Props = { config: CreditReportingConfig; onDone: () => void };

/** Joins or leaves the property's own credit reporting. */
export function PropertyOptIn({ config, onDone }: Props) {
  const { creditReportingOptIn, creditReportingOptOut } = usePaymentContext();
  const [isOptedIn, setOptedIn] = useState(config.optedIn ?? false);
  const { control, handleSubmit, setValue } = useForm({
    defaultValues: getEditValues(config.creditReportingDetails ?? {}),
    resolver,
    mode: 'onTouched',
  });
  const values = useWatch({ control }) as OptInFormValues;
  const [optIn, isJoining] = useServerAction(creditReportingOptIn, { onDone: (isIn) => isIn && onDone() });
  const [optOut, isLeaving] = useServerAction(creditReportingOptOut);
  const [ask, question] = useQuestion();

  function save() {
    if (isOptedIn) void handleSubmit((entered) => optIn(getInput(entered)))();
    else
      ask({
        title: 'Are you sure you wish to opt-out of Credit Reporting?',
        text: 'By opting out of credit reporting your information will no longer be reported monthly to the Credit Bureaus. You can choose to opt back in at anytime.',
        onYes: optOut,
      });
  }
  const field = { control, look: 'outlined', autoCapitalize: 'words' } as const;
  return (
    <ScrollViewWithAnimatedHeader
      footer={
        <>
          <Text style={styles.terms}>
            By opting into this service, you are accepting the TOLVA terms and conditions
          </Text>
          <SolidButton
            text="Save"
            width={appStyles.dimension.fullWidth - 2 * space.l}
            disabled={isButtonDisabled(values)}
            isLoading={isJoining || isLeaving}
            onPress={save}
          />
        </>
      }
    >
      <View style={styles.switch}>
        <Text role="heading" style={styles.title}>
          Credit Reporting
        </Text>
        <TextSwitch
          accessibilityLabel="Credit Reporting"
          text={isOptedIn ? 'Opted In' : 'Opted Out'}
          value={isOptedIn}
          onPress={() => setOptedIn(!isOptedIn)}
        />
      </View>
      <View style={styles.form}>
        <NameField {...field} name="firstName" label="First Name" autoComplete="given-name" />
        <NameField {...field} name="lastName" label="Last Name" autoComplete="family-name" />
        <SsnField control={control} name="socialSecurityNumber" label="Payer Social Security #" />
        <SsnField control={control} name="confirmSSN" label="Confirm Payer SSN" />
        <BirthDate control={control} label="Date Of Birth" />
        <FormText {...field} name="address" label="Payer Home Street Address" autoComplete="street-address" />
        <FormText {...field} name="city" label="Payer Home City" />
        <StateSelect control={control} name="state" label="Payer Home State" look="outlined" hasCodes />
        <FormText
          {...field}
          name="postalCode"
          label="Payer Home Zip"
          autoComplete="postal-code"
          keyboardType="numbers-and-punctuation"
        />
        <MonthToMonthCheckBox
          checked={values.leaseMonthToMonth}
          onPress={() => setValue('leaseMonthToMonth', !values.leaseMonthToMonth)}
        />
        {!values.leaseMonthToMonth && <LeaseEndDate control={control} label="Lease End Date" />}
      </View>
      {question}
    </ScrollViewWithAnimatedHeader>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  switch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
  title: text.sectionTitle,
  form: { gap: space.m, marginTop: space.l },
  terms: { ...text.caption, marginBottom: space.s, textAlign: 'center' },
});
