import React, { memo } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { List } from '@core/views/lists/List';
import { appStyles, createThemedStyles } from '@/theme';
import { CIRCLE_LEFT, CIRCLE_SIZE } from './HistoryListItem';
import { Line } from '../cards/Line';
import { JumpingDots } from '../loading/JumpingDots';

export type HistorySection<T> = { title: string; data: readonly T[] };

type Props<T> = {
  renderItem: (row: { item: T }) => React.ReactElement | null;
  isRefreshing?: boolean;
  onRefresh?: () => void;
  onEndReached?: () => void;
  /** The next page is loading. */
  isLoadingMore?: boolean;
  /** False where the screen around it scrolls. */
  scrollEnabled?: boolean;
  renderEmptyComponent?: () => React.ReactElement;
  headerStyle?: { titleView?: StyleProp<ViewStyle>; title?: StyleProp<TextStyle> };
  /** Lines between the rows of a section. A flat list always has them. */
  showSeparator?: boolean;
  /** The cursor of the row above which the line is stronger. */
  breakpointId?: string;
} & ({ isSection: true; data?: readonly HistorySection<T>[] } | { isSection?: false; data?: readonly T[] });

type Separator = 'none' | 'plain' | 'strong';
type Entry<T> = { title: string } | { item: T; separator: Separator };

/** Sections become one list of titles and rows. */
function getEntries<T extends object>(props: Props<T>): Entry<T>[] {
  if (!props.isSection)
    return (props.data ?? []).map((item, index) => ({ item, separator: index > 0 ? 'plain' : 'none' }));
  const { data = [], showSeparator = true, breakpointId } = props;
  const separatorAbove = (item: T) => ('cursor' in item && item.cursor === breakpointId ? 'strong' : 'plain');
  return data.flatMap((section) => [
    { title: section.title },
    ...section.data.map((item, index): Entry<T> => {
      return { item, separator: showSeparator && index > 0 ? separatorAbove(item) : 'none' };
    }),
  ]);
}

const renderDots = () => (
  <View style={styles.dots}>
    <JumpingDots />
  </View>
);

type RowProps<T> = { item: T; separator: Separator } & Pick<Props<T>, 'renderItem'>;

/** Memoized, so that rows on the screen aren't rendered again when the next page arrives. */
const Row = memo(function Row<T>({ item, separator, renderItem }: RowProps<T>) {
  return (
    <>
      {separator !== 'none' && <Line style={separator === 'strong' && styles.strong} />}
      {renderItem({ item })}
    </>
  );
}) as <T>(props: RowProps<T>) => React.ReactElement;

/** A timeline, newest first, flat or in titled sections. */
export function HistoryList<T extends object>(props: Props<T>) {
  const { renderItem, isRefreshing, onRefresh, scrollEnabled = true, headerStyle = {} } = props;
  const entries = getEntries(props);
  const renderEntry = ({ item: entry }: { item: Entry<T> }) =>
    'title' in entry ? (
      <View style={[styles.titleView, headerStyle.titleView]}>
        <Text role="heading" style={[styles.title, headerStyle.title]}>
          {entry.title}
        </Text>
      </View>
    ) : (
      <Row {...entry} renderItem={renderItem} />
    );
  return (
    <View style={styles.list}>
      {entries.length > 0 && <View style={styles.timeline} />}
      <List
        data={entries}
        renderItem={renderEntry}
        renderEmptyComponent={props.renderEmptyComponent}
        refreshing={isRefreshing}
        onRefresh={onRefresh}
        onEndReached={props.onEndReached}
        renderFooter={props.isLoadingMore ? renderDots : undefined}
        scrollEnabled={scrollEnabled}
        reachesEdge={scrollEnabled}
        tabIndex={scrollEnabled ? 0 : undefined} // rows may take no focus, and the keyboard has to scroll too
      />
    </View>
  );
}

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  list: { flex: 1 },
  timeline: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: CIRCLE_LEFT + CIRCLE_SIZE / 2,
    width: appStyles.size.thinLine,
    backgroundColor: theme.line1,
  },
  titleView: { paddingVertical: space.s, paddingHorizontal: CIRCLE_LEFT, backgroundColor: theme.background },
  title: text.cardTitle,
  strong: { backgroundColor: theme.line1 },
  dots: { height: 96 },
});
