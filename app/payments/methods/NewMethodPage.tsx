import { useState } from 'react';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { NewMethodKind } from '../parts/wizard/methodSteps';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import { BankSetup } from './bank/BankSetup';
import { CardPage } from './card/CardPage';

export type NewMethodPageProps = {
  /** Of a "Card" the resident himself tells the kind, where the property takes both. */
  kind: NewMethodKind | 'Card';
  headerRight?: HeaderRight;
  paymentOptions: PaymentOptionFlags;
  /** Those that are saved already: accounts of linked banks can be chosen among them. */
  methods: readonly PaymentMethod[];
  onBack: () => void;
  /** It is saved. */
  onCreated: (method: PaymentMethod) => void;
  /** Without it linked accounts are only shown. */
  onSelectLinkedAccount?: (account: PaymentMethod) => void;
};

/** Saves a new bank account or card. For the next one it starts afresh: nothing of the last one stays on the page. */
export function NewMethodPage({ kind, onCreated, ...page }: NewMethodPageProps) {
  const [created, setCreated] = useState(0);
  const key = `${kind} ${created}`;
  function finish(method: PaymentMethod) {
    setCreated(created + 1);
    onCreated(method);
  }
  if (kind === 'BankAccount') return <BankSetup key={key} {...page} onCreated={finish} />;
  const cardOptions =
    kind === 'Card' ? page.paymentOptions : { cc: kind === 'CreditCard', debit: kind === 'DebitCard' };
  return <CardPage key={key} {...page} cardOptions={cardOptions} onCreated={finish} />;
}
