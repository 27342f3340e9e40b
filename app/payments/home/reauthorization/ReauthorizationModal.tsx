import { useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { Modal } from '@/components/overlays/Modal';
import { checkPlaidInfoChange, type PlaidItemType } from '../../parts/bankLink/items';
import { ReauthInfoChangeConfirm } from '../../parts/bankLink/ReauthInfoChangeConfirm';
import { getReauthItemsInAutoPays } from '../../rules/reauth';
import { usePayments } from '../../state/usePaymentContext';
import { ReauthorizationCard } from './ReauthorizationCard';

/**
 * The autopays whose bank link has to be renewed. Dismissed ones come back when the data change or are loaded again.
 */
function useWaiting(loads: number) {
  const all = usePayments(getReauthItemsInAutoPays);
  const state = JSON.stringify([loads, all]);
  const [waiting, setWaiting] = useState({ since: state, list: all });
  if (waiting.since !== state) setWaiting({ since: state, list: all });

  const keep = (isKept: (itemId: string) => boolean) =>
    setWaiting(({ since, list }) => ({ since, list: list.filter(({ itemId }) => isKept(itemId)) }));
  return [waiting.list, keep] as const;
}

type Change = { item: PlaidItemType; newItem: PlaidItemType };

/** Opens by itself over the home while an autopay uses a bank link that has to be renewed. */
export function ReauthorizationModal({ loads }: { loads: number }) {
  const [autoPays, keep] = useWaiting(loads);
  const [change, setChange] = useState<Change>();
  const isFocused = useIsFocused();

  function complete({ itemId }: PlaidItemType) {
    keep((other) => other !== itemId); // several autopays may use one account
    setChange(undefined);
  }
  function handleSuccess(newItem: PlaidItemType, item: PlaidItemType) {
    complete(item);
    if (checkPlaidInfoChange(item, newItem)) setChange({ item, newItem });
  }
  function handleExit() {
    keep(() => false);
    setChange(undefined);
  }
  return (
    <Modal isVisible={isFocused && (!!change || autoPays.length > 0)} onBack={handleExit}>
      {change ? (
        <ReauthInfoChangeConfirm
          plaidItem={change.item}
          newPlaidItem={change.newItem}
          onClose={handleExit}
          onContinuePress={() => complete(change.item)}
        />
      ) : (
        <ReauthorizationCard autoPays={autoPays} handleSuccess={handleSuccess} handleExit={handleExit} />
      )}
    </Modal>
  );
}
