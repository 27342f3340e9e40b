import { Icon } from '@core/views/pictures/Icon';
import type { PaymentState, PaymentTransaction } from '@core/api/types';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { payAnyAmount } from '../pay';
import { Hands } from './Hands';
import { HasBalance } from './HasBalance';
import { LastPayment } from './LastPayment';
import { Notice } from './Notice';

export type AmountDetailsProps = {
  status: PaymentState;
  balance: React.ComponentProps<typeof HasBalance>;
  lastPayment?: PaymentTransaction;
};

const Blocked = () => (
  <Notice
    picture={<Icon name="warning" size={48} color={appStyles.theme.getWarning()} />}
    title="My Current Balance"
    texts={[
      'Please note you are unable to make payments or create on Auto Pay at this time. You can still view your transaction history. If you had setup an Auto Pay, it will be skipped till the status of your account is updated.',
      'Contact your management company with questions regarding your account status.',
    ]}
  />
);

const LockedZero = () => (
  <Notice
    picture={<Hands />}
    title="You're currently up to date with all your payments!"
    titleLines={3}
    texts={['Check back closer to your next payment due date or contact your property for more information!']}
  />
);

const UnlockedZero = () => (
  <Notice picture={<Hands />} title="Let's Make a Payment!" titleLines={2}>
    <SolidButton text="Make a Payment" onPress={payAnyAmount} />
  </Notice>
);

/** The view for each state of the account. */
export function AmountDetails({ status, balance, lastPayment }: AmountDetailsProps) {
  switch (status) {
    case 'BLOCKED':
      return <Blocked />;
    case 'HAS_BALANCE':
      return <HasBalance {...balance} />;
    case 'PROCESSING':
      return <LastPayment payment={lastPayment} />;
    case 'LOCKED_ZERO':
      return <LockedZero />;
    case 'UNLOCKED_ZERO':
      return <UnlockedZero />;
  }
}
