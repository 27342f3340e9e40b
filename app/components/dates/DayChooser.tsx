import React, { useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {
  addDays,
  getMonthCells,
  getPlaceInRange,
  isRefused,
  shiftMonth,
  toDate,
  toDay,
  type Day,
  type DayLimits,
  type DayRange,
} from '@core/utils/days';
import { Touchable } from '@core/views/buttons/Touchable';
import { getOffsetOfRow } from '@core/views/lists/offsetOfRow';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';
import { CELL_HEIGHT, CellGrid, type Cell } from './CellGrid';
import { WEEKDAY_HEIGHT, WeekdayNames } from './WeekdayNames';

const monthNames =
  'January February March April May June July August September October November December'.split(' ');
const yearsAround = { before: 100, after: 20 };

type Props = DayLimits & {
  value?: Day;
  /** Selects several days in a row instead of one. */
  range?: DayRange;
  onChange: (day: Day) => void;
  /** Added to days that can't be chosen. They also have another colour. */
  disabledTextStyle?: TextStyle;
  /** Makes single days stand out. */
  markStyles?: Partial<Record<Day, ViewStyle>>;
};

/** A month of days. Its title leads to the years and months, for dates that are far away. */
export function DayChooser({
  range = {},
  value = range.first,
  onChange,
  disabledTextStyle,
  markStyles,
  ...limits
}: Props) {
  const arrowColor = appStyles.theme.getText1();
  const today = toDay(new Date());
  const { minimumDay = '', maximumDay = '9999' } = limits;
  const nearest = today < minimumDay ? minimumDay : today > maximumDay ? maximumDay : today;
  const [month, setMonth] = useState(() => {
    const ahead = Array.from({ length: 62 }, (_, days) => addDays(nearest, days)); // a month may lack the 31st
    return (value || ahead.find((day) => !isRefused(day, limits)) || nearest).slice(0, 7);
  });
  const [choosing, setChoosing] = useState<'day' | 'year' | 'month'>('day');
  const year = month.slice(0, 4);
  const title = `${monthNames[Number(month.slice(5)) - 1]} ${year}`;

  const isOutside = (period: string) =>
    period < minimumDay.slice(0, period.length) || period > maximumDay.slice(0, period.length);
  const goTo = (next: string) => {
    const [first, last] = [minimumDay.slice(0, 7), maximumDay.slice(0, 7)];
    setMonth(next < first ? first : next > last ? last : next);
  };

  const arrow = (name: string, icon: 'chevron-back' | 'chevron-forward', by: number) => {
    const target = shiftMonth(month, by);
    const disabled = choosing !== 'day' || isOutside(target);
    return (
      <Touchable
        accessibilityLabel={name}
        disabled={disabled}
        onPress={() => setMonth(target)}
        style={[styles.arrow, disabled && styles.faded]}
      >
        <Icon name={icon} color={arrowColor} />
      </Touchable>
    );
  };

  const dayCell = (day: Day | undefined): Cell<Day> | undefined => {
    if (!day) return undefined;
    const number = Number(day.slice(8));
    return {
      value: day,
      text: String(number),
      name: title.replace(' ', ` ${number}, `),
      disabled: isRefused(day, limits),
      color: day === today ? appStyles.theme.getAccentDark25() : undefined,
      markStyle: markStyles?.[day],
      inRange: getPlaceInRange(day, range),
    };
  };

  return (
    <View>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={`${title}, choose another year`}
          aria-expanded={choosing !== 'day'}
          onPress={() => setChoosing(choosing === 'day' ? 'year' : 'day')}
          style={styles.title}
        >
          <Text aria-live="polite" maxFontSizeMultiplier={1.4} style={styles.month}>
            {title}
          </Text>
          <Icon name={choosing === 'day' ? 'chevron-down' : 'chevron-up'} size={18} color={arrowColor} />
        </Touchable>
        {arrow('Previous month', 'chevron-back', -1)}
        {arrow('Next month', 'chevron-forward', 1)}
      </View>
      <View style={styles.body}>
        {choosing === 'day' && (
          <>
            <WeekdayNames />
            <CellGrid
              testID="day"
              cells={getMonthCells(month).map(dayCell)}
              columns={7}
              selected={value}
              onSelect={onChange}
              disabledTextStyle={disabledTextStyle}
            />
          </>
        )}
        {choosing === 'year' && (
          <YearList
            selected={Number(year)}
            first={Number(minimumDay.slice(0, 4)) || toDate(today).getFullYear() - yearsAround.before}
            last={
              limits.maximumDay
                ? Number(maximumDay.slice(0, 4))
                : toDate(today).getFullYear() + yearsAround.after
            }
            onSelect={(chosen) => {
              goTo(`${chosen}${month.slice(4)}`);
              setChoosing('month');
            }}
          />
        )}
        {choosing === 'month' && (
          <CellGrid
            testID="month"
            cells={monthNames.map((name, index) => {
              const period = `${year}-${String(index + 1).padStart(2, '0')}`;
              return { value: period, text: name, disabled: isOutside(period) };
            })}
            columns={3}
            selected={month}
            onSelect={(chosen) => {
              goTo(chosen);
              setChoosing('day');
            }}
          />
        )}
      </View>
    </View>
  );
}

type YearListProps = {
  selected: number;
  first: number;
  last: number;
  onSelect: (year: number) => void;
};

const YEAR_COLUMNS = 4;

function YearList({ selected, first, last, ...grid }: YearListProps) {
  const list = useRef<ScrollView>(null);
  const row = Math.floor((selected - first) / YEAR_COLUMNS);
  const years = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  function showSelected({ nativeEvent }: LayoutChangeEvent) {
    const count = Math.ceil(years.length / YEAR_COLUMNS);
    const { height } = nativeEvent.layout;
    list.current?.scrollTo({
      y: getOffsetOfRow(row, { count, rowHeight: CELL_HEIGHT, height }),
      animated: false,
    });
  }
  return (
    <ScrollView ref={list} onLayout={showSelected}>
      <CellGrid
        {...grid}
        testID="year"
        cells={years.map((value) => ({ value, text: String(value) }))}
        columns={YEAR_COLUMNS}
        selected={selected}
      />
    </ScrollView>
  );
}

// As high as the longest month, so that nothing moves when the month changes.
const BODY_HEIGHT = WEEKDAY_HEIGHT + 6 * CELL_HEIGHT;
const { font, space, touchTarget } = appStyles;
export const DAY_CHOOSER_HEIGHT = touchTarget + BODY_HEIGHT;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touchTarget,
    paddingLeft: space.s,
  },
  month: { fontFamily: font.type.semiBold, fontSize: 18 },
  arrow: {
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: 0.25 },
  body: { height: BODY_HEIGHT },
});
