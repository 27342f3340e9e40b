import { createSelector } from 'reselect';
import type { CommunityEvent } from '@core/api/types';
import { eventsSelector } from '../state/selectors';

export type EventRow = { key: string; isNew: boolean } & (
  { kind: 'header'; title: string } | { kind: 'event'; event: CommunityEvent; index: number }
);

/** A header and its events. A section without events has no header either. */
function getSection(title: string, events: readonly CommunityEvent[]): EventRow[] {
  if (events.length === 0) return [];
  const isNew = title === 'new';
  return [
    { kind: 'header', key: title, title, isNew },
    ...events.map((event, index): EventRow => ({
      kind: 'event',
      key: `${title} ${event.thread_id}`,
      event,
      index,
      isNew,
    })),
  ];
}

/** All sections in one list. An event can be in several of them. */
export const getEventRows = createSelector(
  [eventsSelector.getNewEvents, eventsSelector.getUpcomingEvents, eventsSelector.getEvents],
  (news = [], upcoming = [], months) =>
    months &&
    Object.entries({ new: news, upcoming, ...months }).flatMap(([title, events]) =>
      getSection(title, events),
    ),
);
