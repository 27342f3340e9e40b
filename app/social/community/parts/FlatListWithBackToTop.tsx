import { useRef, type ReactElement } from 'react';
import type { FlatList } from 'react-native';
import { List } from '@core/views/lists/List';
import { NextPage } from '@/components/lists/NextPage';
import { appStyles } from '@/theme';
import { useBackToTop } from './BackToTop';

type Props<Row> = {
  data: readonly Row[];
  renderItem: (row: { item: Row; index: number }) => ReactElement | null;
  keyExtractor: (row: Row, index: number) => string;
  /** The number of the page to fetch next. */
  page: number;
  totalPages: number;
  fetchNext: () => void;
  isFetchingNext: boolean;
  hasNextFailed: boolean;
  refreshing: boolean;
  onRefresh: () => void;
};

/** A list that loads in pages, can be pulled to refresh and has a button at its end that leads back to the top. */
export function FlatListWithBackToTop<Row>({ page, totalPages, fetchNext, ...props }: Props<Row>) {
  const { isFetchingNext, hasNextFailed, ...list } = props;
  const view = useRef<FlatList<Row>>(null);
  const { footer, onContentSizeChange } = useBackToTop(() => view.current?.scrollToOffset({ offset: 0 }));

  const end = (isFetchingNext || hasNextFailed) && (
    <NextPage state={isFetchingNext ? 'loading' : 'failed'} fetchNext={fetchNext} />
  );
  return (
    <List
      {...list}
      ref={view}
      onContentSizeChange={onContentSizeChange}
      renderFooter={() => end || footer}
      onEndReached={() => page <= totalPages && !isFetchingNext && !hasNextFailed && fetchNext()}
      windowSize={5} // cards render slowly: a larger window doubles the number of long frames
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const { color, dimension } = appStyles;
const styles = {
  list: { flex: 1, backgroundColor: color.screenBg },
  rows: { alignItems: 'center', paddingVertical: 0.014 * dimension.fullHeight },
} as const;
