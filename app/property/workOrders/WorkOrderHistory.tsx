import { History } from '@/components/lists/History';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { workOrderAction } from '../state/actions';
import { workOrderSelector } from '../state/selectors';
import { NeedHelpLink } from './NeedHelpLink';

export function WorkOrderHistory({ focused }: { focused: boolean }) {
  const dispatch = useAppDispatch();
  const orders = useFreshStoreData(
    {
      get: workOrderSelector.getWorkOrderHistoryData,
      isFetching: workOrderSelector.getWorkOrderIsFetching,
      hasFailed: workOrderSelector.hasFailedToFetchHistory,
      fetch: workOrderAction.fetchWorkOrderHistory,
    },
    { isFocused: focused },
  );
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
}
