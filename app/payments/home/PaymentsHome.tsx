import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { PaymentsPortalHome } from './PaymentsPortalHome';
import { PaymentsTabHome } from './PaymentsTabHome';

export default function PaymentsHome() {
  return useAppSelector(setupSelector.isPaymentOnly) ? <PaymentsTabHome /> : <PaymentsPortalHome />;
}
