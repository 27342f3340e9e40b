import type { ComponentProps } from 'react';
import { History } from '@/components/lists/History';
import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { deviceTypes } from '@/vocabulary/devices';
import { devicesSelector } from '../state/devices/selectors';
import { historyAction } from '../state/history/actions';
import { historySelector } from '../state/history/selectors';

const titles: Partial<Record<string, string>> = {
  [deviceTypes.LOCK]: 'lock',
  [deviceTypes.THERMOSTAT]: 'therm',
  [deviceTypes.SWITCH]: 'lights',
};
const all = { key: 'all', title: 'all' };

/** The events of the last month, with a tab for each type of device. */
export default function DeviceHistory() {
  const deviceTypes = useAppSelector(devicesSelector.getUniqueDeviceTypes);
  const routes = [all, ...deviceTypes.map((type) => ({ key: type, title: titles[type] ?? type }))];
  return (
    <TabView
      routes={routes}
      renderScene={({ route, focused }) =>
        focused && <Events focused types={route === all ? undefined : [route.key]} />
      }
    />
  );
}

type Props = ComponentProps<typeof History> & { hasFailed: boolean; fetchData: () => void };

const LoadedHistory = withTabLoading(({ hasFailed, fetchData, ...history }: Props) => {
  if (history.data.length > 0) return <History {...history} />;
  return hasFailed ? (
    <TryAgain message="The history could not be loaded." onRetry={fetchData} />
  ) : (
    <EmptyBackgroundWithMessage message="Nothing has happened in the last month." />
  );
});

/** All tabs share one list in the store, which is loaded again for each tab. So only the focused tab may show it. */
function Events({ focused, types }: { focused: boolean; types?: string[] }) {
  const dispatch = useAppDispatch();
  return (
    <LoadedHistory
      focused={focused}
      data={useAppSelector(historySelector.getHistory)}
      isFetching={useAppSelector(historySelector.getHistoryIsFetching)}
      hasFailed={useAppSelector(historySelector.hasHistoryFailed)}
      fetchData={() => dispatch(historyAction.fetchHistory(types))}
      isRefreshing={useAppSelector(historySelector.getHistoryIsRefreshing)}
      refreshData={() => dispatch(historyAction.fetchHistoryRefresh(types))}
      fetchNext={() => dispatch(historyAction.fetchNextHistory(types))}
      page={useAppSelector(historySelector.getHistoryPage)}
      totalPages={useAppSelector(historySelector.getHistoryTotalPages)}
    />
  );
}
