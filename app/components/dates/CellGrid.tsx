import React, { useRef } from 'react';
import { Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { arrowKeys } from '@core/views/fields/keyStrokes';
import { appStyles, createThemedStyles } from '@/theme';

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
  /** `undefined` leaves a gap. */
  cells: readonly (Cell<T> | undefined)[];
  columns: number;
  selected?: T;
  /** Without it the cells can't be pressed. */
  onSelect?: (value: T) => void;
  /** Added to cells that can't be chosen. They also have another colour. */
  disabledTextStyle?: TextStyle;
  testID?: string;
};

const { font, space, theme, touchTarget } = appStyles;
export const CELL_HEIGHT = touchTarget;

/** A grid of which one cell is chosen, such as days or hours. Arrow keys move the focus. */
export function CellGrid<T extends string | number>(props: Props<T>) {
  const { cells, columns, selected, onSelect, disabledTextStyle, testID } = props;
  const views = useRef<(View | null)[]>([]);
  const rows = Array.from({ length: Math.ceil(cells.length / columns) }, (_, row) => row * columns);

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
        {inRange && <View style={[styles.band, styles[inRange]]} />}
        <View style={[styles.mark, cell.markStyle, isSelected && styles.selected]}>
          <Text
            maxFontSizeMultiplier={1.4}
            style={[
              styles.text,
              cell.color && { color: cell.color },
              isSelected && { color: appStyles.readableOn(appStyles.theme.getPrimary()) },
              cell.disabled && [styles.disabled, disabledTextStyle],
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

const styles = createThemedStyles({
  row: { flexDirection: 'row' },
  cell: { flex: 1, height: CELL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  band: {
    position: 'absolute',
    top: (CELL_HEIGHT - 40) / 2,
    bottom: (CELL_HEIGHT - 40) / 2,
    backgroundColor: theme.accentLight15,
  },
  first: { left: '50%', right: 0 },
  between: { left: 0, right: 0 },
  last: { left: 0, right: '50%' },
  mark: {
    minWidth: 40,
    height: 40,
    paddingHorizontal: space.s,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: theme.primary },
  text: { fontFamily: font.type.medium, fontSize: 16, color: 'black' },
  disabled: { color: '#BABABA' },
});
