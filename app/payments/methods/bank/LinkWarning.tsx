import { Text } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { LinkPage } from './LinkPage';

type Props = { bankName: string; onContinue: () => void; onClose: () => void };

/** Some banks unlink the account that was linked by the same login before. */
export const LinkWarning = ({ bankName, onContinue, onClose }: Props) => (
  <LinkPage
    onClose={onClose}
    footer={
      <SolidButton
        testID="Continue"
        text="Continue"
        width={appStyles.dimension.fullWidth - 2 * space.l}
        onPress={onContinue}
      />
    }
  >
    <Icon name="warning" size={48} color={appStyles.theme.getWarning()} style={styles.icon} />
    <Text role="heading" style={styles.title}>
      {`Important notice regarding your ${bankName} bank account linking`}
    </Text>
    <Text style={styles.text}>
      {`Please note that ${bankName} allows linking of `}
      <Text style={styles.strong}>only one bank account per account login</Text>
      {`. If you have used the same ${bankName} login credentials to link a bank account in this account or any other Tolva account, your previously added payment method will be deactivated and all autopays associated with that payment method will fail.`}
    </Text>
  </LinkPage>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  icon: { alignSelf: 'center' },
  title: { ...text.dialogTitle, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
  strong: text.strong,
});
