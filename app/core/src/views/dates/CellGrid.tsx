import React, { useRef } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { arrowKeys } from '../fields/keyStrokes';
import { Touchable } from '../buttons/Touchable';

/** The colours and type of everything that picks dates and times. */
export type CalendarLook = {
  arrowColor?: string;
  selectedDayBackgroundColor?: string;
  todayTextColor?: string;
  doneActionColor?: string;
  textDayHeaderFontFamily?: string;
  textDayHeaderFontSize?: number;
  textDayFontFamily?: string;
  textDayFontSize?: number;
  textMonthFontFamily?: string;
  textMonthFontSize?: number;
  textActionFontFamily?: string;
  textActionFontSize?: number;
  /** Of what can't be chosen, besides its colour. */
  disabledTextStyle?: TextStyle;
  /** Behind the days between the first and the last one of a range. */
  rangeBackgroundColor?: string;
};

export type Cell<T> = {
  value: T;
  text: string;
  /** For screen readers, where the text alone says too little. */
  name?: string;
  disabled?: boolean;
  color?: string;
  markStyle?: ViewStyle;
  /** Where it stands in a range of chosen cells. */
  inRange?: 'first' | 'between' | 'last';
};

type Props<T> = {
  /** An absent cell leaves a gap. */
  cells: readonly (Cell<T> | undefined)[];
  columns: number;
  selected?: T;
  /** Without it the cells only show something. */
  onSelect?: (value: T) => void;
  look: CalendarLook;
  testID?: string;
};

export const CELL_HEIGHT = core.touchTarget;

/** Rows of choices of which one is taken: days, months, hours. Arrow keys go from one to the next. */
export function CellGrid<T extends string | number>(props: Props<T>) {
  const { cells, columns, selected, onSelect, look, testID } = props;
  const views = useRef<(View | null)[]>([]);
  const rows = Array.from({ length: Math.ceil(cells.length / columns) }, (_, row) => row * columns);
  const { selectedDayBackgroundColor = 'black', textDayFontFamily, textDayFontSize = 16 } = look;
  const { rangeBackgroundColor = '#E7E7E7' } = look;

  const renderCell = (index: number) => {
    const cell = cells[index];
    if (!cell) return <View key={index} style={styles.cell} />;
    const { inRange } = cell;
    const isSelected = cell.value === selected || inRange === 'first' || inRange === 'last';
    return (
      <Touchable
        key={index}
        ref={(view) => {
          views.current[index] = view;
        }}
        testID={testID && `${testID}-${cell.value}`}
        accessibilityLabel={cell.name ?? cell.text}
        aria-selected={isSelected || !!inRange}
        disabled={cell.disabled || !onSelect}
        onPress={() => onSelect?.(cell.value)}
        style={styles.cell}
      >
        {inRange && (
          <View style={[styles.band, styles[inRange], { backgroundColor: rangeBackgroundColor }]} />
        )}
        <View
          style={[styles.mark, cell.markStyle, isSelected && { backgroundColor: selectedDayBackgroundColor }]}
        >
          <Text
            maxFontSizeMultiplier={1.4}
            style={[
              { fontFamily: textDayFontFamily, fontSize: textDayFontSize, color: cell.color ?? 'black' },
              isSelected && { color: core.readableOn(selectedDayBackgroundColor) },
              cell.disabled && [styles.disabled, look.disabledTextStyle],
            ]}
          >
            {cell.text}
          </Text>
        </View>
      </Touchable>
    );
  };
  return (
    <View {...arrowKeys(() => views.current, columns)}>
      {rows.map((start) => (
        <View key={start} style={styles.row}>
          {Array.from({ length: columns }, (_, column) => renderCell(start + column))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { flex: 1, height: CELL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: (CELL_HEIGHT - 40) / 2, bottom: (CELL_HEIGHT - 40) / 2 },
  first: { left: '50%', right: 0 },
  between: { left: 0, right: 0 },
  last: { left: 0, right: '50%' },
  mark: {
    minWidth: 40,
    height: 40,
    paddingHorizontal: core.space.s,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { color: '#BABABA' },
});
