import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import type { CreditReportingConfig } from '@core/api/types';
import { useOnMount } from '@core/hooks/useOnMount';
import { SolidButton } from '@/components/buttons/SolidButton';
import { Line } from '@/components/cards/Line';
import { FormText } from '@/components/form/fields';
import { useSchemaForm } from '@/components/form/useSchemaForm';
import { useAppDispatch } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { termsAndConditionsAction } from '@/store/termsAndConditions/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { NameField } from '../../parts/forms/NameField';
import { getOptInSchema } from '../../parts/forms/personForms';
import { StateSelect } from '../../parts/forms/StateSelect';
import { usePaymentContext } from '../../state/usePaymentContext';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';
import { Confirmation } from './Confirmation';
import { BirthDate, LeaseEndDate, SsnField } from './fields';
import { MonthToMonthCheckBox } from './MonthToMonthCheckBox';
import { TermsAndConditions } from './TermsAndConditions';
import { getInitialValues, getInput, isButtonDisabled, type OptInFormValues } from './values';

const schema = getOptInSchema({ isLevelCredit: true });

type Props = { config: CreditReportingConfig; onDone: () => void };

export function LevelCreditOptIn({ config, onDone }: Props) {
  const dispatch = useAppDispatch();
  const { levelCreditOptIn } = usePaymentContext();
  const [isConfirming, setConfirming] = useState(false);
  const { control, setValue, submit } = useSchemaForm<OptInFormValues>(schema, getInitialValues(config));
  const values = useWatch({ control }) as OptInFormValues;
  const [optIn, isLoading] = useServerAction(levelCreditOptIn, {
    onDone: (isIn) => isIn && onDone(),
  });
  useOnMount(() => {
    dispatch(termsAndConditionsAction.fetchTermsAndConditions({ tncType: 'level_credit' }));
  });

  function send() {
    setConfirming(false);
    submit((entered) => optIn(getInput(entered, true)));
  }
  const field = { control, look: 'outlined', autoCapitalize: 'words' } as const;
  return (
    <ScrollViewWithAnimatedHeader
      title="Sign Up with LevelCredit"
      footer={
        <SolidButton
          text="Submit"
          width={appStyles.dimension.fullWidth - 2 * space.l}
          disabled={isButtonDisabled(values, true)}
          isLoading={isLoading}
          onPress={() => setConfirming(true)}
        />
      }
    >
      <View style={styles.form}>
        <Text style={styles.text}>Please enter your full legal name</Text>
        <NameField {...field} name="firstName" label="First Name" autoComplete="given-name" />
        <NameField {...field} name="lastName" label="Last Name" autoComplete="family-name" />
        <BirthDate control={control} label="Birthdate" />
        <FormText
          {...field}
          name="email"
          label="Email"
          autoComplete="email"
          autoCapitalize="none"
          keyboardType="email-address"
        />
        <SsnField control={control} name="socialSecurityNumber" label="SSN" />
        <SsnField control={control} name="confirmSSN" label="Confirm SSN" />
        <MonthToMonthCheckBox
          hasHelp
          checked={values.leaseMonthToMonth}
          onPress={() => setValue('leaseMonthToMonth', !values.leaseMonthToMonth)}
        />
        {!values.leaseMonthToMonth && <LeaseEndDate control={control} label="Lease End Date" />}
        <Line />
        <Text style={styles.text}>Please enter your rental address below</Text>
        <FormText
          {...field}
          name="address"
          label="Address"
          help="P.O. Boxes not accepted"
          autoComplete="address-line1"
        />
        <FormText
          {...field}
          name="address2"
          label="Apartment, suite, unit, etc."
          autoComplete="address-line2"
        />
        <FormText
          {...field}
          name="postalCode"
          label="Zip"
          autoComplete="postal-code"
          keyboardType="numbers-and-punctuation"
        />
        <FormText {...field} name="city" label="City" />
        <StateSelect control={control} name="state" look="outlined" hasCodes />
        <TermsAndConditions
          checked={values.levelCreditTerms}
          onPress={() => setValue('levelCreditTerms', !values.levelCreditTerms)}
        />
      </View>
      <Confirmation
        values={values}
        isVisible={isConfirming}
        onEdit={() => setConfirming(false)}
        onContinue={send}
      />
    </ScrollViewWithAnimatedHeader>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({ form: { gap: space.m }, text: text.body });
