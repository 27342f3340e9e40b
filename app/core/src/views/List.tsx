import React, { memo, type ReactElement, type Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { RefreshControl } from './RefreshControl';

type Passed =
  | 'contentContainerStyle'
  | 'data'
  | 'extraData'
  | 'horizontal'
  | 'keyboardDismissMode'
  | 'numColumns'
  | 'onContentSizeChange'
  | 'onEndReached'
  | 'renderItem'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'style'
  | 'testID';
type Slot = () => ReactElement | null;

export type ListProps<T> = Pick<FlatListProps<T>, Passed> & {
  ref?: Ref<FlatList<T>>;
  keyExtractor?: (item: T, index: number) => string;
  renderSeparator?: Slot;
  renderHeader?: Slot;
  renderFooter?: Slot;
  renderEmptyComponent?: Slot;
  /** With it the list can be pulled to refresh. */
  onRefresh?: () => void;
  refreshing?: boolean;
};

const byPosition = (_: unknown, index: number) => String(index);

function ListView<T>({
  keyExtractor = byPosition,
  renderSeparator,
  renderHeader,
  renderFooter,
  renderEmptyComponent,
  onRefresh,
  refreshing = false,
  ...props
}: ListProps<T>) {
  return (
    <FlatList
      showsHorizontalScrollIndicator={false}
      {...props}
      keyExtractor={keyExtractor}
      ItemSeparatorComponent={renderSeparator}
      ListHeaderComponent={renderHeader}
      ListFooterComponent={renderFooter}
      ListEmptyComponent={renderEmptyComponent}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onEndReachedThreshold={0.1}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
    />
  );
}

/** The app's list. It is drawn again only when one of its inputs changes. */
export const List = memo(ListView) as typeof ListView;
