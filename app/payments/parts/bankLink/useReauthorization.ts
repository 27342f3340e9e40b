import type { PaymentMethod } from '@core/api/types';
import type { BankLink } from '@core/platform/bankLink';
import { navigation } from '@core/services/navigation';
import { authSelector } from '@/store/authorization/selectors';
import { useAppStore } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appMessages } from '@/vocabulary/appMessages';
import { usePaymentContext } from '../../state/usePaymentContext';
import {
  checkPlaidInfoChange,
  convertAccountToPlaidItem,
  getUpdatedPlaidMethodData,
  type PlaidItemType,
} from './items';
import { type BankLinkOptions, useBankLink } from './useBankLink';

type Options = Pick<BankLinkOptions, 'onExit'> & {
  item: PlaidItemType;
  /** Called before the renewal is saved. If saving fails, `onReject` is called as well. */
  onSuccess: (newItem: PlaidItemType, item: PlaidItemType) => void;
  onReject: () => void;
  /** The service has stored the account that was linked in place of the old one. */
  onReplaced?: (method: PaymentMethod) => void;
};

/** Renews a bank link. The resident may choose another account at the bank. */
export function useReauthorization({ item, onSuccess, onExit, onReject, onReplaced }: Options) {
  const { getState, dispatch } = useAppStore();
  const { updatePlaidPaymentMethod, updatePlaidItem } = usePaymentContext();

  async function save({ metadata }: BankLink) {
    const [account] = metadata.accounts;
    const newItem = account ? convertAccountToPlaidItem(account, item) : item;
    onSuccess(newItem, item);
    if (checkPlaidInfoChange(item, newItem)) {
      const method = await updatePlaidPaymentMethod(getUpdatedPlaidMethodData(newItem, metadata));
      if (!method) {
        if (!authSelector.getIsAuth(getState())) return;
        if (navigation.getCurrentScreen()?.name !== 'Payments') navigation.navigate('Payments');
        return onReject();
      }
      onReplaced?.(method);
    }
    if ((await updatePlaidItem(item.itemId, false)) !== false) return;
    dispatch(messageAction.showMessage(appMessages.failedToReauthorize, { isAnswer: true }));
    onReject();
  }
  return useBankLink({ itemId: item.itemId, onSuccess: (link) => void save(link), onExit, onReject });
}
