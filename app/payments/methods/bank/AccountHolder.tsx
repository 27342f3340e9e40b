import { Text } from 'react-native';
import type { PlaidAccountFields } from '@core/api/types';
import type { BankLink } from '@core/platform/bankLink';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { SolidButton } from '@/components/buttons/SolidButton';
import { useSchemaForm } from '@/components/form/useSchemaForm';
import { appStyles, createThemedStyles } from '@/theme';
import { NameField } from '../../parts/forms/NameField';
import { accountHolderNameSchema, withoutAccents } from '../../parts/forms/personForms';
import { LinkPage } from './LinkPage';

type Props = {
  link: BankLink;
  isCreating: boolean;
  onSave: (account: PlaidAccountFields) => void;
  onClose: () => void;
};

const nobody = { accountHolderFirstName: '', accountHolderLastName: '' };

function toAccount({ publicToken, metadata }: BankLink, holder: typeof nobody): PlaidAccountFields {
  const { institution, linkSessionId, accounts } = metadata;
  return {
    bankName: institution?.name ?? '',
    accountHolderName: withoutAccents(`${holder.accountHolderFirstName} ${holder.accountHolderLastName}`),
    accountId: accounts[0]?.id ?? '',
    token: publicToken,
    linkSessionId,
    accountMask: accounts[0]?.mask ?? '',
    accountName: accounts[0]?.name ?? '',
    institutionId: institution?.id ?? '',
  };
}

/** Asks for the account holder's name, which the bank link doesn't provide. */
export function AccountHolder({ link, isCreating, onSave, onClose }: Props) {
  const { control, submit } = useSchemaForm(accountHolderNameSchema, nobody);
  if (isCreating) return <JumpingDots />;
  return (
    <LinkPage
      title="Final Steps"
      onClose={onClose}
      footer={
        <SolidButton
          text="Continue"
          width={appStyles.dimension.fullWidth - 2 * space.l}
          onPress={() => submit((holder) => onSave(toAccount(link, holder)))}
        />
      }
    >
      <Text style={styles.text}>
        Please enter the first and last name of the account holder associated with this bank
      </Text>
      <NameField
        control={control}
        name="accountHolderFirstName"
        placeholder="First Name"
        autoComplete="given-name"
      />
      <NameField
        control={control}
        name="accountHolderLastName"
        placeholder="Last Name"
        autoComplete="family-name"
      />
    </LinkPage>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({ text: text.body });
