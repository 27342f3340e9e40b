import { Text, View } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { getAccountNameFromPlaidItem, type PlaidItemType } from './items';
import { PlaidCard } from './PlaidCard';

type Props = {
  plaidItem: PlaidItemType;
  newPlaidItem: PlaidItemType;
  onClose: () => void;
  onContinuePress: () => void;
};

/** Explains what follows when the resident has linked another account in place of the old one. */
export const ReauthInfoChangeConfirm = ({ plaidItem, newPlaidItem, onClose, onContinuePress }: Props) => (
  <PlaidCard onClose={onClose}>
    <View style={styles.content}>
      <Icon name="warning" size={40} color={appStyles.theme.getWarning()} />
      <Text role="heading" style={styles.title}>
        You have chosen to add a new account, rather than relink your existing account
      </Text>
      <Text style={styles.text}>
        {`Because of this, all future debits set to use ${getAccountNameFromPlaidItem(plaidItem)} for the purpose of one-time or auto payments will instead be debited from ${getAccountNameFromPlaidItem(newPlaidItem)}.`}
      </Text>
      <SolidButton testID="Continue" width={BUTTON} text="Continue" onPress={onContinuePress} />
    </View>
  </PlaidCard>
);

const { dimension, space, text } = appStyles;
const BUTTON = 0.6 * dimension.fullWidth;
const styles = createThemedStyles({
  content: { alignItems: 'center', gap: space.m },
  title: { ...text.sectionTitle, textAlign: 'center' },
  text: { ...text.body, textAlign: 'center' },
});
