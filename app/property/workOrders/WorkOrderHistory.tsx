import { History } from '@/components/lists/History';
import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { workOrderAction } from '../state/actions';
import { workOrderSelector } from '../state/selectors';
import { NeedHelpLink } from './NeedHelpLink';

const Orders = withTabLoading(({ fetchData }: { fetchData: () => void }) => {
  const dispatch = useAppDispatch();
  const data = useAppSelector(workOrderSelector.getWorkOrderHistoryData);
  const isRefreshing = useAppSelector(workOrderSelector.getWorkOrderIsRefreshing);
  const hasFailed = useAppSelector(workOrderSelector.hasFailedToFetchHistory);
  if (data.length > 0)
    return (
      <History
        reachesEdge
        data={data}
        isRefreshing={isRefreshing}
        refreshData={() => dispatch(workOrderAction.fetchWorkOrderHistoryRefresh())}
        renderLink={() => <NeedHelpLink isSmall />}
      />
    );
  if (hasFailed) return <TryAgain message="Your work orders could not be loaded." onRetry={fetchData} />;
  return <EmptyBackgroundWithMessage message="You have not submitted any work orders!" />;
});

/** What was reported before, by its state. */
export function WorkOrderHistory({ focused }: { focused: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <Orders
      focused={focused}
      isFetching={useAppSelector(workOrderSelector.getWorkOrderIsFetching)}
      fetchData={() => dispatch(workOrderAction.fetchWorkOrderHistory())}
    />
  );
}
