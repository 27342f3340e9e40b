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

const widthOf = (line: string) => line.length + (line.match(/[mw]/gi) ?? []).length / 2;

/** "Yesterday" has to stand in a circle too. */
export const getFittingFontSize = (circleText: string, diameter: number) =>
  Math.min(text.tag.fontSize, (1.5 * diameter) / Math.max(...circleText.split('\n').map(widthOf)));

type Props = { circleText: string; status?: string; renderRightComponent?: () => React.ReactNode };

/** A point of a timeline: a circle in the status's colour, and what happened. */
export function HistoryListItem({ circleText, status = '', renderRightComponent }: Props) {
  const backgroundColor = (statusColors[status] ?? theme.getAccent)();
  const fontSize = getFittingFontSize(circleText, CIRCLE_SIZE);
  return (
    <View style={styles.row}>
      <View style={[styles.circle, { backgroundColor }]}>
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

const styles = createThemedStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: CIRCLE_LEFT,
    paddingRight: space.m,
    paddingVertical: 12,
  },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  date: { ...text.tag, ...text.strong, textAlign: 'center' },
  right: { ...appStyles.splitRow, flex: 1 },
});
