import { browser } from '@core/services/browser';
import { transformStatementsData } from '../rules/history';
import { usePaymentContext } from '../usePaymentContext';
import { Timeline, TimelineRow } from './Timeline';

/** The bills of the last twelve months. */
export default function Statements() {
  const { statements, refreshStatements } = usePaymentContext();
  return (
    <Timeline
      data={transformStatementsData(statements.data)}
      emptyMessage="No Statements"
      isRefreshing={statements.isRefreshing}
      onRefresh={() => void refreshStatements()}
      renderRow={({ statementUrl, ...bill }) => (
        <TimelineRow {...bill} link={{ text: 'View Bill PDF', onPress: () => browser.open(statementUrl) }} />
      )}
    />
  );
}
