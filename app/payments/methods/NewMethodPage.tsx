import { useState } from 'react';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { NewMethodKind } from '../parts/wizard/methodSteps';
import type { HeaderRight } from '../parts/ScrollViewWithAnimatedHeader';
import { BankSetup } from './bank/BankSetup';
import { CardPage } from './card/CardPage';

export type NewMethodPageProps = {
  /** For "Card" the form asks whether it is a credit or a debit card, where the property accepts both. */
  kind: NewMethodKind | 'Card';
  headerRight?: HeaderRight;
  paymentOptions: PaymentOptionFlags;
  /** The saved ones. Linked accounts among them can be selected. */
  methods: readonly PaymentMethod[];
  onBack: () => void;
  /** Called once it is saved. */
  onCreated: (method: PaymentMethod) => void;
  /** Without it linked accounts can't be selected. */
  onSelectLinkedAccount?: (account: PaymentMethod) => void;
};

/** Saves a new bank account or card, then resets the form. */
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
