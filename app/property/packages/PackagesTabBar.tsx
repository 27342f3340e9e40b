import { api } from '@core/api';
import { tracker } from '@core/services/tracker';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { TabView } from '@/components/screens/TabView';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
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

/** The resident's parcels by their state. That one went back is said only when it happened. */
export function PackagesTabBar() {
  const userId = useAppSelector(authSelector.getUserId);
  const packages = useServerData(() => api.getPackages(userId), appMessages.failedToFetchPackages);
  const { data, isFetching, isRefetching, refetch } = packages;

  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  if (!data) return <TryAgain message="The packages could not be loaded." onRetry={refetch} />;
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
