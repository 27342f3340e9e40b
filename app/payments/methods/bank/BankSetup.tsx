import { useState } from 'react';
import type { PaymentMethod, PaymentOptionFlags } from '@core/api/types';
import type { BankLink } from '@core/platform/bankLink';
import { useSchemaForm } from '@/components/form/useSchemaForm';
import { useServerAction } from '@/store/hooks/server';
import { oneActiveItemPerLoginInstitutionIds } from '@/vocabulary/appConstants';
import { useBankLink } from '../../parts/bankLink/useBankLink';
import {
  bankAccountSchema,
  type BankFormValues,
  emptyBankForm,
  toBankAccountInput,
} from '../../parts/forms/methodForms';
import { getAccountsGroupedByInstitution } from '../../rules/reauth';
import { getKnownMethods } from '../../state/known';
import { useOpened, usePaymentContext, usePayments } from '../../state/usePaymentContext';
import type { HeaderRight } from '../../parts/ScrollViewWithAnimatedHeader';
import { useIsInSight } from '../../parts/useIsInSight';
import { AccountHolder } from './AccountHolder';
import { BankFormPage } from './BankFormPage';
import { CheckScan } from './check/CheckScan';
import { LinkedAccounts } from './LinkedAccounts';
import { LinkOnly } from './LinkOnly';
import { LinkWarning } from './LinkWarning';
import { follow, getStart, type SetupEvent } from './setup';
import { Unavailable } from './Unavailable';
import { Ways } from './Ways';

export type BankSetupProps = {
  headerRight?: HeaderRight;
  paymentOptions: PaymentOptionFlags;
  /** The saved methods. Linked accounts among them can be selected. */
  methods: readonly PaymentMethod[];
  onBack: () => void;
  /** Called once the account is saved. */
  onCreated: (method: PaymentMethod) => void;
  /** Without it linked accounts can't be selected. */
  onSelectLinkedAccount?: (account: PaymentMethod) => void;
};

/** Adds a bank account. */
export function BankSetup(props: BankSetupProps) {
  const { headerRight, paymentOptions, methods, onBack, onCreated, onSelectLinkedAccount } = props;
  const { createPaymentMethod, createPlaidPaymentMethod } = usePaymentContext();
  const plaidItems = usePayments(({ plaidItems }) => plaidItems);
  const opened = useOpened(getKnownMethods);
  const institutions = getAccountsGroupedByInstitution({
    plaidItems,
    paymentOptions: { data: paymentOptions },
    paymentMethods: { data: methods },
  });

  const start = () => getStart(paymentOptions, institutions.length > 0);
  const [place, setPlace] = useState(start);
  const [link, setLink] = useState<BankLink>();
  const [hasLeft, setHasLeft] = useState(false);
  const isInSight = useIsInSight();
  if (hasLeft && isInSight) {
    setHasLeft(false); // not earlier: the old page was still visible while it slid out
    setPlace(start);
  }
  const leave = () => setHasLeft(true);
  const on = (event: SetupEvent) => () => {
    const next = follow(place, event, paymentOptions);
    if (next !== 'out') return setPlace(next);
    leave();
    onBack();
  };

  const [openBank, isOpening] = useBankLink({
    onSuccess(linked) {
      const isAlone = oneActiveItemPerLoginInstitutionIds.includes(linked.metadata.institution?.id ?? '');
      setLink(linked);
      on(isAlone ? 'linkedAlone' : 'linked')();
    },
    onExit: on('leftBank'),
    onReject: on('failed'),
  });
  const linkNew = () => {
    if (!isOpening) openBank();
  };

  const [create, isCreating] = useServerAction(createPaymentMethod, {
    onDone: (method?: PaymentMethod) => method && onCreated(method),
  });
  const [createLinked, isCreatingLinked] = useServerAction(createPlaidPaymentMethod, {
    onDone: (method) => (method ? onCreated(method) : on('failed')()),
  });
  const typed = {
    form: useSchemaForm(bankAccountSchema, emptyBankForm),
    paymentOptions,
    isCreating,
    onSave: (account: BankFormValues) => create(toBankAccountInput(account), opened),
    onBack: on('back'),
  };

  switch (place) {
    case 'ways':
      return (
        <Ways
          paymentOptions={paymentOptions}
          isOpening={isOpening}
          onLink={institutions.length > 0 ? on('showAccounts') : linkNew}
          onTakePhoto={on('takePhoto')}
          onTypeIn={on('typeIn')}
          onBack={on('back')}
        />
      );
    case 'accounts':
      return (
        <LinkedAccounts
          institutions={institutions}
          isOpening={isOpening}
          onSelect={
            onSelectLinkedAccount &&
            ((account) => {
              leave();
              onSelectLinkedAccount(account);
            })
          }
          onLinkNew={linkNew}
          onClose={on('closed')}
        />
      );
    case 'link':
      return <LinkOnly onOpen={linkNew} onBack={on('back')} />;
    case 'unreachable':
      return (
        <Unavailable onTypeIn={paymentOptions.achPlaidOnly ? undefined : on('typeIn')} onBack={on('back')} />
      );
    case 'warning':
      return (
        <LinkWarning
          bankName={link?.metadata.institution?.name ?? ''}
          onContinue={on('accepted')}
          onClose={on('closed')}
        />
      );
    case 'holder':
      return (
        link && (
          <AccountHolder
            link={link}
            isCreating={isCreatingLinked}
            onSave={(account) => createLinked(account, opened)}
            onClose={on('closed')}
          />
        )
      );
    case 'check':
      return <CheckScan {...typed} />;
    case 'form':
    case 'formAlone':
      return (
        <BankFormPage
          {...typed}
          headerRight={headerRight}
          onTakePhoto={place === 'form' && paymentOptions.captureCheck ? on('takePhoto') : undefined}
        />
      );
  }
}
