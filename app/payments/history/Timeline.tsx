import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useNow } from '@core/hooks/useNow';
import { time } from '@core/utils/time';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { HistoryList } from '@/components/lists/HistoryList';
import { HistoryListItem } from '@/components/lists/HistoryListItem';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { appStyles, createThemedStyles } from '@/theme';
import { groupByYear } from '../rules/history';

type Props<Row> = {
  data: readonly Row[];
  renderRow: (row: Row) => ReactNode;
  emptyMessage: string;
  isRefreshing: boolean;
  onRefresh: () => void;
  onEndReached?: () => void;
  isLoadingMore?: boolean;
  breakpointId?: string;
};

/** Payments or bills, grouped by year. */
export const Timeline = <Row extends { year: string }>({
  data,
  renderRow,
  emptyMessage,
  ...list
}: Props<Row>) => (
  <HistoryList
    {...list}
    isSection
    data={groupByYear(data)}
    renderItem={({ item }) => <>{renderRow(item)}</>}
    renderEmptyComponent={() => <EmptyBackgroundWithMessage message={emptyMessage} />}
  />
);

type RowProps = {
  date?: string;
  amount: string;
  status?: string;
  /** Shown below the amount. */
  children?: ReactNode;
  link?: { text: string; onPress: () => void };
};

export const TimelineRow = ({ date = '', amount, status, children, link }: RowProps) => (
  <HistoryListItem
    circleText={time.getDateTitleWithoutYear(date, useNow())}
    status={status}
    renderRightComponent={() => (
      <>
        <View style={styles.texts}>
          <Text style={styles.amount}>{amount}</Text>
          {children}
        </View>
        <View style={styles.end}>
          {link && (
            <UnderlinedTextButton
              text={link.text}
              accessibilityLabel={`${link.text}, ${amount}`}
              onPress={link.onPress}
              containerStyle={styles.link}
            />
          )}
          {!!status && <Text style={styles.status}>{status}</Text>}
        </View>
      </>
    )}
  />
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  texts: { flexShrink: 1, gap: space.xs },
  amount: text.rowTitle,
  end: { ...appStyles.splitEnd, gap: space.s },
  link: { alignSelf: 'flex-end' },
  status: text.small,
});
