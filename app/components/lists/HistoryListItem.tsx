import React from 'react';
import { Text, View } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';

const { dimension, space, text, theme } = appStyles;

export const CIRCLE_SIZE = 0.15 * dimension.fullWidth;
export const CIRCLE_LEFT = 0.05 * dimension.fullWidth;

const statusColors: Record<string, () => string> = {
  processing: theme.getWarning,
  scheduled: theme.getWarning,
  returned: theme.getRed500,
  cancelled: theme.getRed500,
};

const count = (line: string, letters: RegExp) => (line.match(letters) ?? []).length;
/** Estimates the width of a line, in letters of average width. */
const widthOf = (line: string) => line.length + count(line, /[mw]/gi) / 2 - count(line, /\//g) / 3;
const widestOf = (circleText: string) => Math.max(...circleText.split('\n').map(widthOf));

/** Long words such as "Yesterday" have to fit into the circle. */
export const getFittingFontSize = (circleText: string, diameter: number) =>
  Math.min(text.tag.fontSize, (1.5 * diameter) / widestOf(circleText));

const LEGIBLE = 12;
/** The circle grows for words that would be too small to read. */
const getDiameter = (circleText: string) => Math.max(CIRCLE_SIZE, (LEGIBLE * widestOf(circleText)) / 1.5);

type Props = { circleText: string; status?: string; renderRightComponent?: () => React.ReactNode };

/** A point of a timeline: a circle in the status's colour, and what happened. */
export function HistoryListItem({ circleText, status = '', renderRightComponent }: Props) {
  const backgroundColor = (statusColors[status] ?? theme.getAccent)();
  const diameter = getDiameter(circleText);
  const fontSize = getFittingFontSize(circleText, diameter);
  return (
    <View style={styles.row}>
      <View style={[styles.circle, round(diameter), { backgroundColor }]}>
        <Text
          numberOfLines={circleText.split('\n').length}
          allowFontScaling={false}
          style={[styles.date, { color: appStyles.readableOn(backgroundColor), fontSize }]}
        >
          {circleText}
        </Text>
      </View>
      <View style={styles.right}>{renderRightComponent?.()}</View>
    </View>
  );
}

const round = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
  margin: (CIRCLE_SIZE - diameter) / 2,
});
const styles = createThemedStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: CIRCLE_LEFT,
    paddingRight: space.m,
    paddingVertical: 12,
  },
  circle: { alignItems: 'center', justifyContent: 'center' },
  date: { ...text.tag, ...text.strong, textAlign: 'center' },
  right: { ...appStyles.splitRow, flex: 1 },
});
