import { History } from '@/components/lists/History';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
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
        focused && <Events types={route === all ? undefined : [route.key]} />
      }
    />
  );
}

/** All tabs share one list in the store, which is loaded again for each tab. So only the focused tab may show it. */
function Events({ types }: { types?: string[] }) {
  const dispatch = useAppDispatch();
  const history = useFreshStoreData({
    get: historySelector.getHistory,
    hasFailed: historySelector.hasHistoryFailed,
    fetch: () => historyAction.fetchHistory(types),
  });
  const paging = {
    page: useAppSelector(historySelector.getHistoryPage),
    nextPage: useAppSelector(historySelector.getHistoryNextPage),
    totalPages: useAppSelector(historySelector.getHistoryTotalPages),
    isRefreshing: useAppSelector(historySelector.getHistoryIsRefreshing),
  };
  return (
    <WhenLoaded answer={history} failure="The history could not be loaded.">
      {(days) =>
        days.length > 0 ? (
          <History
            {...paging}
            data={days}
            refreshData={() => dispatch(historyAction.fetchHistoryRefresh(types))}
            fetchNext={() => dispatch(historyAction.fetchNextHistory(types))}
          />
        ) : (
          <EmptyBackgroundWithMessage message="No activity in the last month." />
        )
      }
    </WhenLoaded>
  );
}
