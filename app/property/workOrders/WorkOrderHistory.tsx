import { History } from '@/components/lists/History';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useStoreData } from '@/store/hooks/server';
import { workOrderAction } from '../state/actions';
import { workOrderSelector } from '../state/selectors';
import { NeedHelpLink } from './NeedHelpLink';

const Orders = withTabLoading(() => {
  const dispatch = useAppDispatch();
  const orders = useStoreData({
    get: workOrderSelector.getWorkOrderHistoryData,
    hasFailed: workOrderSelector.hasFailedToFetchHistory,
    fetch: workOrderAction.fetchWorkOrderHistory,
  });
  const isRefreshing = useAppSelector(workOrderSelector.getWorkOrderIsRefreshing);
  return (
    <WhenLoaded answer={orders} failure="Your work orders could not be loaded.">
      {(data) =>
        data.length > 0 ? (
          <History
            reachesEdge
            data={data}
            isRefreshing={isRefreshing}
            refreshData={() => dispatch(workOrderAction.fetchWorkOrderHistoryRefresh())}
            renderLink={() => <NeedHelpLink isSmall />}
          />
        ) : (
          <EmptyBackgroundWithMessage message="You have not submitted any work orders!" />
        )
      }
    </WhenLoaded>
  );
});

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
