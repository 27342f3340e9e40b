import { useRef, type ReactElement } from 'react';
import type { FlatList } from 'react-native';
import { List } from '@core/views/lists/List';
import { appStyles } from '@/theme';
import { useBackToTop } from './BackToTop';

type Props<Row> = {
  data: Row[];
  renderItem: (row: { item: Row; index: number }) => ReactElement | null;
  keyExtractor: (row: Row, index: number) => string;
  /** The page that comes next. */
  page: number;
  totalPages: number;
  fetchNext: () => void;
  refreshing: boolean;
  onRefresh: () => void;
};

/** A list that comes in pages, can be pulled to refresh and leads back up from its end. */
export function FlatListWithBackToTop<Row>({ page, totalPages, fetchNext, ...props }: Props<Row>) {
  const list = useRef<FlatList<Row>>(null);
  const { footer, onContentSizeChange } = useBackToTop(() => list.current?.scrollToOffset({ offset: 0 }));
  return (
    <List
      {...props}
      ref={list}
      onContentSizeChange={onContentSizeChange}
      renderFooter={() => footer}
      onEndReached={() => page <= totalPages && fetchNext()}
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
