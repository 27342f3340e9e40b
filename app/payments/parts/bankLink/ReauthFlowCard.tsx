import { useState } from 'react';
import { Text, View } from 'react-native';
import type { PaymentMethod } from '@core/api/types';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';
import { getAccountNameFromPlaidItem, type PlaidItemType } from './items';
import { PlaidAcknowledgement } from './PlaidAcknowledgement';
import { PlaidCard } from './PlaidCard';
import { ReauthTitle } from './ReauthTitle';
import { useReauthorization } from './useReauthorization';

type Props = {
  plaidItem: PlaidItemType;
  onSuccess: (newItem: PlaidItemType) => void;
  onReplaced: (method: PaymentMethod) => void;
  onClose: () => void;
};

/** Explains why the account can't be used, and opens the bank link. */
export function ReauthFlowCard({ plaidItem, onClose, ...handlers }: Props) {
  const [hasAgreed, setAgreed] = useState(false);
  const [open, isOpen] = useReauthorization({
    ...handlers,
    item: plaidItem,
    onExit: onClose,
    onReject: onClose,
  });
  const account = getAccountNameFromPlaidItem(plaidItem);
  return (
    <PlaidCard onClose={onClose}>
      <ReauthTitle />
      <Text style={styles.text}>
        {'The account you are attempting to use ('}
        <Text style={styles.strong}>{account}</Text>
        {
          ') was linked with Plaid Account Connect and will remain unavailable for payments until you have reauthorized.\nContinue to log in and relink this account.'
        }
      </Text>
      <PlaidAcknowledgement
        shouldContinue={hasAgreed}
        onDisclaimerPress={() => setAgreed(!hasAgreed)}
        disclaimerText={`By selecting an account other than ${account} in this process, I acknowledge that ${account} will be replaced by the newly selected account.`}
      />
      <View style={styles.button}>
        <SolidButton
          text="Continue"
          width={0.6 * appStyles.dimension.fullWidth}
          disabled={!hasAgreed || isOpen}
          isLoading={isOpen}
          onPress={open}
        />
      </View>
    </PlaidCard>
  );
}

const { text } = appStyles;
const styles = createThemedStyles({
  text: text.body,
  strong: text.strong,
  button: { alignItems: 'center' },
});
