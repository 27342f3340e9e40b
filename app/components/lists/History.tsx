import React, { memo } from 'react';
import { Text, View } from 'react-native';
import { List } from '@core/views/lists/List';
import { string } from '@core/utils/string';
import { appStyles, createThemedStyles } from '@/theme';
import { workOrderStatusTypes } from '@/vocabulary/appConstants';
import { getFittingFontSize } from './HistoryListItem';
import { NextPage, type NextPageState } from './NextPage';

export type HistoryItem = { circleText: string; message: string; title?: string; isDisabled?: boolean };
export type HistoryDay = { title: string; data: readonly HistoryItem[] };

type Props = {
  data: readonly HistoryDay[];
  isRefreshing?: boolean;
  refreshData?: () => void;
  fetchNext?: () => void;
  nextPage?: NextPageState;
  page?: number;
  totalPages?: number;
  /** Stands beside the title "open". */
  renderLink?: () => React.ReactNode;
  /** It reaches the lower edge of the screen, where its last row has to stay clear of the phone's own controls. */
  reachesEdge?: boolean;
};

type Entry = { title: string } | { item: HistoryItem; index: number };

/** What happened, as a timeline under the titles of its sections. */
export function History({ data, isRefreshing, refreshData, renderLink, reachesEdge, ...paging }: Props) {
  const { fetchNext, nextPage, page = 1, totalPages = 0 } = paging;
  const entries = data.flatMap((day): Entry[] => [
    { title: day.title },
    ...day.data.map((item, index) => ({ item, index })),
  ]);
  return (
    <List
      tabIndex={0} // the rows take no focus, and the keyboard has to scroll too
      data={entries}
      renderItem={({ item: entry }) =>
        'title' in entry ? (
          <SectionHeader title={entry.title} renderLink={renderLink} />
        ) : (
          <Section {...entry} />
        )
      }
      reachesEdge={reachesEdge}
      refreshing={isRefreshing}
      onRefresh={refreshData}
      onEndReached={() => {
        if (page <= totalPages && !nextPage) fetchNext?.();
      }}
      renderFooter={nextPage && fetchNext && (() => <NextPage state={nextPage} fetchNext={fetchNext} />)}
    />
  );
}

const SectionHeader = ({ title, renderLink }: { title: string } & Pick<Props, 'renderLink'>) => (
  <View style={styles.header}>
    <Text role="heading" style={styles.headerTitle}>
      {string.humanizeString(title)}
    </Text>
    {title === workOrderStatusTypes.OPEN && renderLink?.()}
  </View>
);

/** Memoized, so that rows on the screen aren't rendered again when the next page arrives. */
const Section = memo(function Section({ item, index }: { item: HistoryItem; index: number }) {
  const { getAccent, getBackground, getLine1 } = appStyles.theme;
  const rowColor = appStyles.setAlpha(getBackground(), index % 2 === 0 ? 0.4 : 1);
  const circleColor = item.isDisabled ? getLine1() : getAccent();
  const fontSize = getFittingFontSize(item.circleText, CIRCLE);
  return (
    <View style={[styles.row, { backgroundColor: rowColor }]}>
      <View style={styles.line} />
      <View style={[styles.circle, { backgroundColor: circleColor }]}>
        <Text
          allowFontScaling={false}
          style={[styles.circleText, { color: appStyles.readableOn(circleColor), fontSize }]}
        >
          {item.circleText}
        </Text>
      </View>
      <View style={styles.texts}>
        {!!item.title && <Text style={styles.title}>{item.title}</Text>}
        <Text style={styles.message}>{item.message}</Text>
      </View>
    </View>
  );
});

const { color, dimension, space, text } = appStyles;
const CIRCLE = 0.18 * dimension.fullWidth;
const CIRCLE_LEFT = 0.0825 * dimension.fullWidth;
const LINE = 0.015 * dimension.fullWidth;

const styles = createThemedStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: space.m,
    paddingRight: space.l,
  },
  headerTitle: {
    ...text.sectionTitle,
    minWidth: CIRCLE + 2 * CIRCLE_LEFT + LINE,
    flexShrink: 1,
    paddingLeft: space.s,
    paddingRight: space.s,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 0.025 * dimension.fullWidth,
    paddingLeft: CIRCLE_LEFT,
    paddingRight: space.m,
    gap: 25,
  },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: CIRCLE_LEFT + (CIRCLE - LINE) / 2,
    width: LINE,
    backgroundColor: color.screenBg,
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circleText: { ...text.tag, ...text.strong, textAlign: 'center' },
  texts: { flex: 1, gap: space.xs },
  title: text.cardTitle,
  message: text.small,
});
