import { useState } from 'react';
import type { PaymentMethod } from '@core/api/types';
import type { NewMethodKind } from '../parts/wizard/methodSteps';
import { BankSetup, type BankSetupProps } from './bank/BankSetup';
import { CardPage } from './card/CardPage';

type Props = BankSetupProps & {
  /** For "Card" the form asks whether it is a credit or a debit card, where the property accepts both. */
  kind: NewMethodKind | 'Card';
};

/** Saves a new bank account or card, then resets the form. */
export function NewMethodPage({ kind, onCreated, ...page }: Props) {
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
