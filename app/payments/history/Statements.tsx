import { browser } from '@core/services/browser';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useServerAction } from '@/store/hooks/server';
import { transformStatementsData } from '../rules/history';
import { usePaymentContext, usePaymentData } from '../state/usePaymentContext';
import { Timeline, TimelineRow } from './Timeline';

/** The bills of the last twelve months. */
export default function Statements() {
  const [refresh, isRefreshing] = useServerAction(usePaymentContext().refreshStatements);
  return (
    <WhenLoaded answer={usePaymentData('statements')} failure="Your statements could not be loaded.">
      {(statements) => (
        <Timeline
          data={transformStatementsData(statements)}
          emptyMessage="No Statements"
          isRefreshing={isRefreshing}
          onRefresh={refresh}
          renderRow={({ statementUrl, ...bill }) => (
            <TimelineRow
              {...bill}
              link={{ text: 'View Bill PDF', onPress: () => browser.open(statementUrl) }}
            />
          )}
        />
      )}
    </WhenLoaded>
  );
}
