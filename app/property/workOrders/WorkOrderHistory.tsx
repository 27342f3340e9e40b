import { History } from '@/components/lists/History';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { workOrderAction } from '../state/actions';
import { type WorkOrderSection, workOrderSelector } from '../state/selectors';
import { NeedHelpLink } from './NeedHelpLink';

type Props = { data: readonly WorkOrderSection[]; isRefreshing: boolean; refreshData: () => void };

const Orders = withTabLoading(({ data, ...refreshing }: Props) =>
  data.length > 0 ? (
    <History data={data} {...refreshing} renderLink={() => <NeedHelpLink isSmall />} />
  ) : (
    <EmptyBackgroundWithMessage message="You have not submitted any work orders!" />
  ),
);

/** What was reported before, by its state. */
export function WorkOrderHistory({ focused }: { focused: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <Orders
      focused={focused}
      data={useAppSelector(workOrderSelector.getWorkOrderHistoryData)}
      isFetching={useAppSelector(workOrderSelector.getWorkOrderIsFetching)}
      isRefreshing={useAppSelector(workOrderSelector.getWorkOrderIsRefreshing)}
      fetchData={() => dispatch(workOrderAction.fetchWorkOrderHistory())}
      refreshData={() => dispatch(workOrderAction.fetchWorkOrderHistoryRefresh())}
    />
  );
}
