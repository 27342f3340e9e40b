import React, { memo, type ReactElement, type Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { EndSpace } from './EndSpace';
import { findPlace } from './findPlace';
import { RefreshControl } from './RefreshControl';

type Passed =
  | 'contentContainerStyle'
  | 'data'
  | 'extraData'
  | 'getItemLayout'
  | 'horizontal'
  | 'keyboardDismissMode'
  | 'numColumns'
  | 'onContentSizeChange'
  | 'onEndReached'
  | 'onLayout'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'style'
  | 'tabIndex'
  | 'testID';
type Row<T> = { item: T; index: number };
type Slot = () => ReactElement | null;

export type ListProps<T> = Pick<FlatListProps<T>, Passed> & {
  ref?: Ref<FlatList<T>>;
  renderItem: (row: Row<T>) => ReactElement | null;
  keyExtractor?: (item: T, index: number) => string;
  renderSeparator?: Slot;
  renderHeader?: Slot;
  renderFooter?: Slot;
  renderEmptyComponent?: Slot;
  /** With it the list can be pulled to refresh. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Nothing stands between it and the screen's lower edge. */
  reachesEdge?: boolean;
  /** How many rows stay rendered, in heights of the screen. */
  windowSize?: number;
};

const byPosition = (_: unknown, index: number) => String(index);

type CellProps<T> = Row<T> & Pick<ListProps<T>, 'renderItem' | 'extraData'>;

/** Memoized, because the list renders often while it scrolls. */
const Cell = memo(function Cell<T>({ renderItem, item, index }: CellProps<T>) {
  return renderItem({ item, index });
}) as <T>(props: CellProps<T>) => ReactElement;

/**
 * A component for content that is given as a function. Passed on directly, each new function would reset what was
 * typed.
 */
const Drawn = ({ slot }: { slot: Slot }) => slot();
const draw = (slot: Slot | undefined) => slot && <Drawn slot={slot} />;

function ListView<T>({
  renderItem,
  keyExtractor = byPosition,
  renderSeparator,
  renderHeader,
  renderFooter,
  renderEmptyComponent,
  onRefresh,
  refreshing = false,
  onLayout,
  reachesEdge,
  windowSize = 11,
  ...props
}: ListProps<T>) {
  return (
    <FlatList
      showsHorizontalScrollIndicator={false}
      {...props}
      renderItem={({ item, index }) => (
        <Cell item={item} index={index} renderItem={renderItem} extraData={props.extraData} />
      )}
      keyExtractor={keyExtractor}
      ItemSeparatorComponent={renderSeparator}
      ListHeaderComponent={draw(renderHeader)}
      ListFooterComponent={
        reachesEdge && props.data?.length ? (
          <>
            {draw(renderFooter)}
            <EndSpace />
          </>
        ) : (
          draw(renderFooter)
        )
      }
      ListEmptyComponent={draw(renderEmptyComponent)}
      onLayout={(event) => {
        findPlace(event);
        onLayout?.(event);
      }}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onEndReachedThreshold={0.1}
      windowSize={windowSize}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
    />
  );
}

/** The app's list. It renders again only when one of its props changes. */
export const List = memo(ListView) as typeof ListView;
