import { type ReactNode, useState } from 'react';
import type { PaymentMethod } from '@core/api/types';
import { Modal } from '@/components/overlays/Modal';
import { getReauthItemByTolvaAccountId } from '../../rules/reauth';
import { usePayments } from '../../state/usePaymentContext';
import { checkPlaidInfoChange, type PlaidItemType } from './items';
import { ReauthFlowCard } from './ReauthFlowCard';
import { ReauthInfoChangeConfirm } from './ReauthInfoChangeConfirm';

type Options = {
  method: PaymentMethod | undefined;
  /** The resident has linked another account in place of the old one. */
  onRenewed: (old: PaymentMethod, method: PaymentMethod) => void;
};
type ReauthFlow = { isNeeded: boolean; show: () => void; view: ReactNode };

/** Asks the resident to renew the bank link of the chosen account, when that is necessary. */
export function useReauthFlow({ method, onRenewed }: Options): ReauthFlow {
  const needed = usePayments((payments) => getReauthItemByTolvaAccountId(payments, method?.id));
  const [item, setItem] = useState(needed);
  if (needed && needed.itemId !== item?.itemId) setItem(needed); // kept after the renewal: the dialog still shows its name

  const [{ isOpen, newItem }, setState] = useState<{ isOpen: boolean; newItem?: PlaidItemType }>(closed);
  const close = () => setState((state) => ({ ...state, isOpen: false }));

  const view = item && (
    <Modal isVisible={isOpen} onBackdropPress={close}>
      {newItem ? (
        <ReauthInfoChangeConfirm
          plaidItem={item}
          newPlaidItem={newItem}
          onClose={close}
          onContinuePress={close}
        />
      ) : (
        <ReauthFlowCard
          plaidItem={item}
          onSuccess={(chosen) =>
            checkPlaidInfoChange(item, chosen) ? setState({ isOpen: true, newItem: chosen }) : close()
          }
          onReplaced={(successor) => method && onRenewed(method, successor)}
          onClose={close}
        />
      )}
    </Modal>
  );
  return { isNeeded: !!needed, show: () => setState({ isOpen: true }), view };
}

const closed = { isOpen: false };
