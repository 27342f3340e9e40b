import { useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { RefreshControl } from '@core/views/lists/RefreshControl';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { appStyles } from '@/theme';
import LoadPayments from '../parts/LoadPayments';
import { usePaymentContext } from '../state/usePaymentContext';
import { ReauthorizationModal } from './reauthorization/ReauthorizationModal';

/** Loads the payments and shows the home once the balance is known. Pulling it refreshes all data. */
export function HomeFrame({ children }: { children: ReactNode }) {
  const hasAccount = useAppSelector(setupSelector.isPayment2_0);
  const { paymentStatus, balanceDetail, autopays, failed, init } = usePaymentContext();
  const [isRefreshing, setRefreshing] = useState(false);
  const [loads, setLoads] = useState(0);

  async function refresh() {
    setRefreshing(true);
    await init();
    setRefreshing(false);
    setLoads((count) => count + 1);
  }
  const isTopKnown = !!autopays.nextAutoPay || !!failed.nextAutoPay; // it stands above the balance
  const account = {
    data: !hasAccount || (paymentStatus && balanceDetail.data && isTopKnown) ? children : undefined,
    isLoading: !failed.paymentStatus && !failed.balanceDetail,
    refetch: () => void init(),
  };
  return (
    <>
      {hasAccount && <LoadPayments />}
      <WhenLoaded answer={account} failure="Your account could not be loaded.">
        {(content) => (
          <ScrollView
            style={styles.screen}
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

const styles = { screen: { flex: 1, backgroundColor: appStyles.color.screenBg } };
