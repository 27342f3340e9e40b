import type { ComponentType } from 'react';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import type { AppAction, RootState } from '@/store/state';
import { FlatListWithBackToTop } from './FlatListWithBackToTop';

type Source<Row> = {
  /** `undefined` until they were read. */
  get: (state: RootState) => readonly Row[] | undefined;
  isFetching: (state: RootState) => boolean;
  hasFailed: (state: RootState) => boolean;
  fetch: () => AppAction;
  isRefreshing: (state: RootState) => boolean;
  refresh: () => AppAction;
  getNextPage: (state: RootState) => number;
  getTotalPages: (state: RootState) => number;
  isFetchingNext: (state: RootState) => boolean;
  hasNextFailed: (state: RootState) => boolean;
  fetchNext: () => AppAction;
};

type View<Row> = {
  RowView: ComponentType<{ row: Row }>;
  keyOf: (row: Row) => string;
  /** Shown in place of an empty list. */
  none: string;
};

/** A tab with a list that loads in pages. The first page is fetched again each time the tab is selected. */
export function createPagedTab<Row>(source: Source<Row>, { RowView, keyOf, none }: View<Row>) {
  const renderItem = ({ item }: { item: Row }) => <RowView row={item} />;

  return function PagedTab({ focused }: { focused: boolean }) {
    const dispatch = useAppDispatch();
    const paging = {
      page: useAppSelector(source.getNextPage),
      totalPages: useAppSelector(source.getTotalPages),
      isFetchingNext: useAppSelector(source.isFetchingNext),
      hasNextFailed: useAppSelector(source.hasNextFailed),
      refreshing: useAppSelector(source.isRefreshing),
    };
    return (
      <WhenLoaded answer={useFreshStoreData(source, { isFocused: focused })} failure="Something went wrong.">
        {(rows) =>
          rows.length === 0 ? (
            <EmptyBackgroundWithMessage message={none} />
          ) : (
            <FlatListWithBackToTop
              {...paging}
              data={rows}
              keyExtractor={keyOf}
              renderItem={renderItem}
              onRefresh={() => dispatch(source.refresh())}
              fetchNext={() => dispatch(source.fetchNext())}
            />
          )
        }
      </WhenLoaded>
    );
  };
}
