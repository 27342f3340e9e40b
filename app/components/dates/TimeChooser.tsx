import React from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { appStyles } from '@/theme';
import { CellGrid } from './CellGrid';

/** Minutes after midnight. */
type Minutes = number;
type Props = {
  value: Minutes;
  onChange: (value: Minutes) => void;
  minimum?: Minutes;
  maximum?: Minutes;
};

const HALF_DAY = 12 * 60;
const halves = ['AM', 'PM'];
const twelve = Array.from({ length: 12 }, (_, index) => index);

export const formatMinutes = (value: Minutes) =>
  `${Math.floor(value / 60) % 12 || 12}:${String(value % 60).padStart(2, '0')} ${halves[value < HALF_DAY ? 0 : 1]}`;

/** Hour and minute, each chosen by one tap. */
export function TimeChooser({ value, onChange, minimum = 0, maximum = 24 * 60 - 1 }: Props) {
  const half = value < HALF_DAY ? 0 : 1;
  const hour = Math.floor(value / 60) % 12;
  const minute = value % 60;
  const change = (next: Minutes) => onChange(Math.min(Math.max(next, minimum), maximum));
  const isOutside = (from: Minutes, length: Minutes) => from > maximum || from + length <= minimum;

  return (
    <View>
      <CellGrid
        testID="half"
        columns={2}
        selected={half}
        cells={halves.map((text, index) => ({
          value: index,
          text,
          disabled: isOutside(index * HALF_DAY, HALF_DAY),
        }))}
        onSelect={(next) => change(value + (next - half) * HALF_DAY)}
      />
      <Text style={styles.label}>Hour</Text>
      <CellGrid
        testID="hour"
        columns={6}
        selected={hour}
        cells={twelve.map((index) => ({
          value: index,
          text: String(index || 12),
          name: `${index || 12} o'clock`,
          disabled: isOutside(half * HALF_DAY + index * 60, 60),
        }))}
        onSelect={(next) => change(value + (next - hour) * 60)}
      />
      <Text style={styles.label}>Minute</Text>
      <CellGrid
        testID="minute"
        columns={6}
        selected={minute}
        cells={twelve.map((index) => ({
          value: 5 * index,
          text: String(5 * index).padStart(2, '0'),
          name: `${5 * index} minutes`,
          disabled: isOutside(value - minute + 5 * index, 1),
        }))}
        onSelect={(next) => change(value - minute + next)}
      />
    </View>
  );
}

const { font, space } = appStyles;
const styles = StyleSheet.create({
  label: {
    fontFamily: font.type.medium,
    fontSize: 13,
    color: '#707070',
    marginTop: space.s,
    marginLeft: space.s,
  },
});
