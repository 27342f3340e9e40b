import type { CommunityEvent } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { createPagedTab } from '../parts/createPagedTab';
import { eventsAction } from '../state/actions';
import { eventsSelector } from '../state/selectors';
import { isAmong } from '../state/threads';
import { EventCard } from './EventCard';
import { type EventRow, getEventRows } from './rows';
import { SectionHeader } from './SectionHeader';

type EventProps = { event: CommunityEvent; index: number; isNew: boolean };

function Event({ event, ...place }: EventProps) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(authSelector.getUserId);
  const { thread_id: threadId } = event;
  return (
    <EventCard
      {...place}
      event={event}
      isAttending={isAmong(event.rsvps, userId)}
      attend={() => dispatch(eventsAction.attendEvent({ threadId }))}
      unattend={() => dispatch(eventsAction.unattendEvent({ threadId }))}
      open={() => navigation.navigate('SingleEvent', { threadId })}
    />
  );
}

const RowView = ({ row }: { row: EventRow }) =>
  row.kind === 'header' ? (
    <SectionHeader title={row.title} isNew={row.isNew} />
  ) : (
    <Event event={row.event} index={row.index} isNew={row.isNew} />
  );

export const EventsContainer = createPagedTab(
  {
    get: getEventRows,
    isFetching: eventsSelector.isFetchingEvents,
    hasFailed: eventsSelector.haveEventsFailed,
    fetch: eventsAction.fetchAllEvents,
    isRefreshing: eventsSelector.isRefreshingEvents,
    refresh: eventsAction.refreshAllEvents,
    getNextPage: eventsSelector.getNextPage,
    getTotalPages: eventsSelector.getNumberOfPages,
    isFetchingNext: eventsSelector.isFetchingNextEvents,
    hasNextFailed: eventsSelector.haveNextEventsFailed,
    fetchNext: eventsAction.fetchNextOtherEvents,
  },
  { RowView, keyOf: ({ key }) => key, none: 'There are currently no events' },
);
