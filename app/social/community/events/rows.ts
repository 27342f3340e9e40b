import type { CommunityEvent } from '@core/api/types';

export type EventRow = { key: string; isNew: boolean } & (
  { kind: 'header'; title: string } | { kind: 'event'; event: CommunityEvent; index: number }
);

/** The sections one under the other; one without events isn't there. An event can stand in several. */
export const getRows = (sections: Record<string, CommunityEvent[]>): EventRow[] =>
  Object.entries(sections).flatMap(([title, events]): EventRow[] => {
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
  });
