import React from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { TextScroll } from '@core/views/lists/TextScroll';
import { appStyles, createThemedStyles } from '@/theme';

type Props = React.PropsWithChildren<{ title?: string; text?: string; textStyle?: StyleProp<TextStyle> }>;

/** A question or a notice in the middle of the screen, over the buttons that answer it. */
export const DialogPanel = ({ title, text, textStyle, children }: Props) => (
  <View style={styles.panel}>
    <TextScroll style={styles.texts}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {!!text && <Text style={[styles.text, textStyle]}>{text}</Text>}
    </TextScroll>
    <View style={styles.buttons}>{children}</View>
  </View>
);

const { dimension, space, text } = appStyles;
const WIDTH = 0.88 * dimension.fullWidth;
const INSET = 0.1 * dimension.fullWidth;

/** Two buttons share a row. Otherwise each has a row of its own. */
export const getDialogButtonWidth = (count: number) =>
  count === 2 ? 0.3 * dimension.fullWidth : WIDTH - 2 * INSET;

const styles = createThemedStyles({
  panel: {
    width: WIDTH,
    maxHeight: 0.9 * dimension.fullHeight,
    paddingHorizontal: INSET,
    paddingTop: 0.09 * dimension.fullHeight,
    paddingBottom: 0.06 * dimension.fullHeight,
    borderRadius: appStyles.radius.m,
    backgroundColor: appStyles.color.screenBg,
    ...appStyles.raisedStyle,
  },
  texts: { flexGrow: 0 },
  title: {
    ...text.dialogTitle,
    textAlign: 'center',
    marginBottom: 0.02 * dimension.fullHeight,
  },
  text: {
    ...text.lead,
    textAlign: 'center',
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 0.07 * dimension.fullWidth, // puts two at the ends of their row
    rowGap: space.m,
    marginTop: 0.04 * dimension.fullHeight,
  },
});
