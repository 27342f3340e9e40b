import { navigation } from '@core/services/navigation';
import { withTabLoading } from '@/components/screens/withTabLoading';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { EmptyList } from '../parts/EmptyList';
import { FlatListWithBackToTop } from '../parts/FlatListWithBackToTop';
import { eventsAction } from '../state/actions';
import { eventsSelector } from '../state/selectors';
import { isAmong } from '../state/threads';
import { EventCard } from './EventCard';
import { getRows, type EventRow } from './rows';
import { SectionHeader } from './SectionHeader';

type Props = {
  rows: EventRow[];
  hasFailed: boolean;
  fetchData: () => void;
  page: number;
  totalPages: number;
  refreshing: boolean;
  onRefresh: () => void;
  fetchNext: () => void;
};

const Events = withTabLoading(function Events({ rows, hasFailed, fetchData, ...paging }: Props) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(authSelector.getUserId);
  if (rows.length === 0)
    return <EmptyList message="There are currently no events" hasFailed={hasFailed} fetchData={fetchData} />;
  return (
    <FlatListWithBackToTop
      {...paging}
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => {
        if (item.kind === 'header') return <SectionHeader title={item.title} isNew={item.isNew} />;
        const { event, index, isNew } = item;
        const { thread_id: threadId } = event;
        return (
          <EventCard
            event={event}
            index={index}
            isNew={isNew}
            isAttending={isAmong(event.rsvps, userId)}
            attend={() => dispatch(eventsAction.attendEvent({ threadId }))}
            unattend={() => dispatch(eventsAction.unattendEvent({ threadId }))}
            open={() => navigation.navigate('SingleEvent', { threadId })}
          />
        );
      }}
    />
  );
});

export function EventsContainer({ focused }: { focused: boolean }) {
  const dispatch = useAppDispatch();
  const news = useAppSelector(eventsSelector.getNewEvents);
  const upcoming = useAppSelector(eventsSelector.getUpcomingEvents);
  const months = useAppSelector(eventsSelector.getEvents);
  return (
    <Events
      focused={focused}
      rows={getRows({ new: news, upcoming, ...months })}
      page={useAppSelector(eventsSelector.getNextPage)}
      totalPages={useAppSelector(eventsSelector.getNumberOfPages)}
      isFetching={useAppSelector(eventsSelector.isFetchingEvents)}
      hasFailed={useAppSelector(eventsSelector.haveEventsFailed)}
      refreshing={useAppSelector(eventsSelector.isRefreshingEvents)}
      fetchData={() => dispatch(eventsAction.fetchAllEvents())}
      onRefresh={() => dispatch(eventsAction.refreshAllEvents())}
      fetchNext={() => dispatch(eventsAction.fetchNextOtherEvents())}
    />
  );
}
