import { useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { RefreshControl } from '@core/views/lists/RefreshControl';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import LoadPayments from '../parts/LoadPayments';
import type { PaymentsState } from '../state/reducer';
import { usePaymentContext, usePayments } from '../state/usePaymentContext';
import { ReauthorizationModal } from './reauthorization/ReauthorizationModal';

/** Waits for the next autopay too: its line is above the balance, which would move if the line appeared later. */
const getIsRead = ({ paymentStatus, balanceDetail, autopays, failed }: PaymentsState) =>
  !!paymentStatus && !!balanceDetail.data && (!!autopays.nextAutoPay || !!failed.nextAutoPay);

/** Loads the payments and shows the home once the balance is known. Pulling it refreshes all data. */
export function HomeFrame({ children }: { children: ReactNode }) {
  const hasAccount = useAppSelector(setupSelector.isPayment2_0);
  const { init } = usePaymentContext();
  const isRead = usePayments(getIsRead);
  const hasFailed = usePayments(({ failed }) => !!failed.paymentStatus || !!failed.balanceDetail);
  const [isRefreshing, setRefreshing] = useState(false);
  const [loads, setLoads] = useState(0);

  async function refresh() {
    setRefreshing(true);
    await init();
    setRefreshing(false);
    setLoads((count) => count + 1);
  }
  const account = {
    data: !hasAccount || isRead ? children : undefined,
    hasFailed,
    refetch: () => void init(),
  };
  return (
    <>
      {hasAccount && <LoadPayments />}
      <WhenLoaded answer={account} failure="Your account could not be loaded.">
        {(content) => (
          <ScrollView
            style={styles.screen}
            contentContainerStyle={styles.content}
            refreshControl={
              hasAccount ? (
                <RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />
              ) : undefined
            }
          >
            {content}
          </ScrollView>
        )}
      </WhenLoaded>
      <ReauthorizationModal loads={loads} />
    </>
  );
}

const styles = {
  screen: { flex: 1, backgroundColor: appStyles.color.screenBg },
  content: { flexGrow: 1 }, // the cards at the end reach the bottom of the screen
};
