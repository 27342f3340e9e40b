import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { InitiatePayPalPaymentInput, PayPalMethod } from '@core/api/types';
import { usePaymentContext } from '../state/usePaymentContext';
import { PayPalWebView } from './PayPalWebView';

type Order = { id: string; page: string };

/**
 * The resident approves the payment at PayPal: `const { authorize, view } = usePayPal(onApproved)`. While PayPal's page
 * is open, another call does nothing. Closing the page or leaving the wizard approves nothing.
 */
export function usePayPal(onApproved: (method: PayPalMethod, input: InitiatePayPalPaymentInput) => void) {
  const { initiatePayPal, fetchPayPalMethod } = usePaymentContext();
  const [shown, setShown] = useState<'waiting' | Order>();
  const underWay = useRef<InitiatePayPalPaymentInput>(undefined);

  function close() {
    underWay.current = undefined;
    setShown(undefined);
  }
  useEffect(() => () => void (underWay.current = undefined), []);

  async function authorize(input: InitiatePayPalPaymentInput) {
    if (underWay.current) return;
    underWay.current = input;
    setShown('waiting');
    const order = await initiatePayPal(input);
    if (underWay.current !== input) return;
    const { payPalOrderId: id, approvalLink: page } = order ?? {};
    if (id && page) setShown({ id, page });
    else close();
  }

  async function finish({ id }: Order) {
    const input = underWay.current;
    setShown('waiting');
    const method = await fetchPayPalMethod(id);
    if (!input || underWay.current !== input) return;
    close();
    if (method) onApproved(method, input);
  }

  const view: ReactNode = (
    <PayPalWebView
      page={shown === 'waiting' ? undefined : shown?.page}
      isOpen={!!shown}
      onReturn={() => {
        if (shown && shown !== 'waiting') void finish(shown);
      }}
      onClose={close}
    />
  );
  return { authorize: (input: InitiatePayPalPaymentInput) => void authorize(input), view };
}
