import { useIsFocused } from '@react-navigation/native';
import { api } from '@core/api';
import type { PackageRecord } from '@core/api/types';
import { tracker } from '@core/services/tracker';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { packageStatuses } from '@/vocabulary/appConstants';
import { appMessages } from '@/vocabulary/appMessages';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import { PackageList } from './PackageList';

const { RECEIVED, HOLD, DELIVERED, RETURNED } = packageStatuses;

const tabs = [
  {
    key: RECEIVED,
    title: 'received',
    event: trackingEvents.PACKAGE_TAB_RECEIVED_CLICKED,
    emptyMessage: 'There are currently no received packages',
  },
  {
    key: HOLD,
    title: 'on hold',
    event: trackingEvents.PACKAGE_TAB_ONHOLD_CLICKED,
    emptyMessage: 'There are currently no packages on hold',
  },
  {
    key: DELIVERED,
    title: 'delivered',
    event: trackingEvents.PACKAGE_TAB_DELIVERED_CLICKED,
    emptyMessage: 'There are currently no delivered packages',
  },
  { key: RETURNED, title: 'returned', event: trackingEvents.PACKAGE_TAB_RETURNED_CLICKED, emptyMessage: '' },
];

export function PackagesTabBar() {
  const userId = useAppSelector(authSelector.getUserId);
  const packages = useServerData(
    () => api.getPackages(userId),
    appMessages.failedToFetchPackages,
    useIsFocused() ? 'visit' : undefined, // the package that was open may have been picked up meanwhile
  );
  return (
    <WhenLoaded answer={packages} failure="The packages could not be loaded.">
      {(data) => <PackagesByState data={data} />}
    </WhenLoaded>
  );
}

/** The tab for returned packages exists only when there are any. */
function PackagesByState({ data }: { data: readonly PackageRecord[] }) {
  const inState = (wanted: string) => data.filter(({ status }) => status === wanted);
  return (
    <TabView
      routes={tabs.filter(({ key }) => key !== RETURNED || inState(RETURNED).length > 0)}
      onTabPress={({ route }) => tracker.logEvent(route.event)}
      renderScene={({ route: { key, emptyMessage } }) =>
        inState(key).length > 0 ? (
          <PackageList data={inState(key)} />
        ) : (
          <EmptyBackgroundWithMessage message={emptyMessage} />
        )
      }
    />
  );
}
