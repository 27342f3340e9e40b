import { createSelector, weakMapMemoize } from 'reselect';
import { createHasFailedSelector } from '@core/store/status';
import { time, toDateTime } from '@core/utils/time';
import type { RootState } from '@/store/state';
import type { DeviceEvent } from '@core/api/types';
import { formatEventMessage } from './texts';

type State = Pick<RootState, 'smart'>;

export type HistorySection = { title: string; data: { circleText: string; message: string }[] };

const toRow = weakMapMemoize((event: DeviceEvent, _today: number) => ({
  circleText: event.inserted_at ? toDateTime(event.inserted_at).toFormat('h:mm a') : '',
  message: formatEventMessage(event),
}));

/** Groups the events by day. */
function toSections(events: DeviceEvent[], today: number): HistorySection[] {
  const sections: HistorySection[] = [];
  for (const event of events) {
    const title = time.getDateTitle(event.inserted_at ?? '');
    let section = sections.find((one) => one.title === title);
    if (!section) sections.push((section = { title, data: [] }));
    section.data.push(toRow(event, today));
  }
  return sections;
}

const getHistoryEvents = ({ smart }: State) => smart.history.data;

export const historySelector = {
  getHistoryEvents,
  getHistory: createSelector(
    [getHistoryEvents, () => time.getToday()], // another day or time zone changes the texts
    (events, today) => events && toSections(events, today),
  ),
  getHistoryIsRefreshing: ({ smart }: State) => smart.history.isRefreshing,
  hasHistoryFailed: createHasFailedSelector('HISTORY'),
  getHistoryNextPage: ({ smart }: State) => smart.history.nextPage,
  getHistoryPage: ({ smart }: State) => smart.history.page,
  getHistoryTotalPages: ({ smart }: State) => smart.history.totalPages,
};
