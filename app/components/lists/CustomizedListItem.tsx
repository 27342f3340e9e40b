import React from 'react';
import { Text, View, type ImageStyle, type StyleProp, type TextStyle } from 'react-native';
import { Picture, type PictureSource } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

export const customizedListItemTypes = { ONE_LINE: 'ONE_LINE', MULTI_LINE: 'MULTI_LINE' } as const;

export type ListItemRecord = {
  /** One of `customizedListItemTypes`; one line unless given. */
  type?: string;
  text?: string;
  /** Replaces `text`. */
  renderText?: () => React.ReactNode;
  textStyle?: StyleProp<TextStyle>;
  value?: string | number;
  valueStyle?: StyleProp<TextStyle>;
  /** Beside the value. */
  icon?: PictureSource;
  iconStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
  /** The first line of a multi-line row. */
  header?: React.ReactNode;
  description?: string;
  testID?: string;
};

const HIGHLIGHTED_DARKER_BACKGROUND = appStyles.darken('#fff', 5);

/** A row of a detail list; every second one is white. */
export function CustomizedListItem({ index, ...item }: ListItemRecord & { index: number }) {
  const background = index % 2 === 1 && { backgroundColor: appStyles.color.screenBg };
  if (item.type === customizedListItemTypes.MULTI_LINE)
    return (
      <View style={[styles.block, background]} testID={item.testID}>
        {!!item.header && <Text style={[styles.text, styles.header, item.textStyle]}>{item.header}</Text>}
        <Text style={[styles.text, item.valueStyle]}>{item.description}</Text>
      </View>
    );

  const givesWay = String(item.value ?? '').length > (item.text ?? '').length;
  const content = (
    <>
      {item.renderText ? (
        item.renderText()
      ) : (
        <Text style={[styles.text, givesWay ? styles.whole : styles.label, item.textStyle]}>{item.text}</Text>
      )}
      {!!item.value && <Value {...item} givesWay={givesWay} />}
    </>
  );
  return item.onPress ? (
    <Touchable
      onPress={item.onPress}
      highlight={HIGHLIGHTED_DARKER_BACKGROUND}
      testID={item.testID}
      style={[styles.row, background]}
    >
      {content}
    </Touchable>
  ) : (
    <View style={[styles.row, background]} testID={item.testID}>
      {content}
    </View>
  );
}

/** If a row is too long, the longer of label and value is shortened, so that amounts and short labels stay whole. */
const Value = ({ value, valueStyle, icon, iconStyle, givesWay }: ListItemRecord & { givesWay: boolean }) => (
  <View style={[styles.value, !givesWay && styles.wholeValue]}>
    <Text numberOfLines={appStyles.oneLine} style={[styles.text, styles.valueText, valueStyle]}>
      {value}
    </Text>
    {icon && <Picture source={icon} style={[styles.icon, iconStyle]} />}
  </View>
);

const { dimension, space, text } = appStyles;
const paddingHorizontal = appStyles.edge;
const widest = (part: number) =>
  Math.min(part * appStyles.fontScale * dimension.fullWidth, dimension.fullWidth - 2 * paddingHorizontal);
const styles = createThemedStyles({
  row: {
    ...appStyles.splitRow,
    minHeight: (0.35 * dimension.fullHeight) / 4,
    paddingVertical: space.s,
    paddingHorizontal,
  },
  block: {
    paddingHorizontal,
    paddingTop: 0.04 * dimension.fullHeight,
    paddingBottom: 0.05 * dimension.fullHeight,
  },
  text: text.rowTitle,
  header: { marginBottom: 0.0125 * dimension.fullHeight },
  label: { flexShrink: 1 },
  whole: { flexShrink: 0, maxWidth: widest(0.55) },
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  wholeValue: { flexShrink: 0, maxWidth: widest(0.45) },
  valueText: { flexShrink: 1 },
  icon: { width: 20, height: 20 },
});
