import { useState } from 'react';
import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import { PlaidAcknowledgement } from '../../parts/bankLink/PlaidAcknowledgement';
import { PlaidCard } from '../../parts/bankLink/PlaidCard';
import { ReauthTitle } from '../../parts/bankLink/ReauthTitle';
import type { ReauthAutoPay } from '../../rules/reauth';
import { ReauthAutoPayCard, type ReauthHandlers } from './ReauthAutoPayCard';

/** The autopays that will fail until the resident has signed in at the bank again. */
export function ReauthorizationCard({
  autoPays,
  ...handlers
}: ReauthHandlers & { autoPays: readonly ReauthAutoPay[] }) {
  const [hasAgreed, setAgreed] = useState(false);
  return (
    <PlaidCard onClose={handlers.handleExit}>
      <ReauthTitle />
      <Text style={styles.text}>
        The following Auto Pays utilize accounts that were linked with Plaid Account Connect and will remain
        unavailable for payments until you have reauthorized.
      </Text>
      <PlaidAcknowledgement
        shouldContinue={hasAgreed}
        onDisclaimerPress={() => setAgreed(!hasAgreed)}
        disclaimerText="I acknowledge that reauthorization requires choosing the same account as those listed below. Choosing a different account will result in the replacement of the original account."
      />
      {autoPays.map((autoPay, i) => (
        <ReauthAutoPayCard
          key={`${autoPay.itemId}${autoPay.id}`}
          {...handlers}
          autoPay={autoPay}
          index={i + 1}
          disabled={!hasAgreed}
        />
      ))}
    </PlaidCard>
  );
}

const styles = createThemedStyles({ text: appStyles.text.body });
