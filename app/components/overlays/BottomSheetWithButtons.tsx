import React, { useImperativeHandle, useState } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { TextScroll } from '@core/views/lists/TextScroll';
import { appStyles, createThemedStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { BUTTON_WIDTH } from '../buttons/PillButton';
import { CustomCheckBox } from '../fields/CustomCheckBox';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { SolidButton } from '../buttons/SolidButton';

export type SheetButton = {
  text: string;
  onPress?: () => void;
  /** With any value the button is outlined, otherwise solid. */
  type?: string;
  disabled?: boolean;
  isLoading?: boolean;
};

export type SheetHandle = { show: () => void; hide: () => void };

type Props = Omit<BottomSheetProps, 'isVisible' | 'children'> & {
  ref?: React.Ref<SheetHandle>;
  buttons: readonly SheetButton[];
  /** Opens and closes the sheet. Without it, use `show()` and `hide()` of the `ref`. */
  isVisible?: boolean;
  titleText?: string;
  titleTextStyle?: StyleProp<TextStyle>;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  checkBox?: { checked: boolean; title: string; onPress: () => void };
  /** Replaces the texts and the check box. */
  renderContent?: () => React.ReactNode;
};

/** The standard sheet: a question or an explanation over a row of buttons. */
export function BottomSheetWithButtons({ ref, buttons, isVisible, ...props }: Props) {
  const {
    titleText,
    titleTextStyle,
    text,
    textStyle,
    checkBox,
    renderContent,
    contentContainerStyle,
    ...sheet
  } = props;
  const [isShown, setShown] = useState(false);
  const buttonsInRow = isStacked ? 1 : buttons.length;
  const hide = () => setShown(false);
  const { onBackdropPress = isVisible === undefined ? hide : undefined } = props;
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide }), []);

  return (
    <BottomSheet
      {...sheet}
      isVisible={isVisible ?? isShown}
      onBackdropPress={onBackdropPress}
      contentContainerStyle={[styles.sheet, contentContainerStyle]}
    >
      <View style={styles.content}>
        {renderContent ? (
          renderContent()
        ) : (
          <TextScroll contentContainerStyle={styles.texts}>
            {!!titleText && (
              <Text role="heading" style={[styles.title, titleTextStyle]}>
                {titleText}
              </Text>
            )}
            {!!text && <Text style={[styles.text, textStyle]}>{text}</Text>}
            {checkBox && (
              <CustomCheckBox {...checkBox} small enableTitleColor containerStyle={styles.checkBox} />
            )}
          </TextScroll>
        )}
      </View>
      <View style={[styles.buttons, buttons.length > 1 && styles.spread]}>
        {buttons.map((button) => (
          <ActionButton key={button.text} {...button} width={(0.95 * BUTTON_WIDTH) / buttonsInRow} />
        ))}
      </View>
    </BottomSheet>
  );
}

const ActionButton = (button: SheetButton & { width: number }) =>
  button.type ? (
    <OutlinedButton small {...button} />
  ) : (
    <SolidButton small testID={testIds.mainTab.DISMISS_WARNING_BTN} {...button} />
  );

const { dimension, fontScale, space, text, theme } = appStyles;
/** Large text needs the buttons below each other. */
const isStacked = fontScale > 1.5;
const styles = createThemedStyles({
  sheet: { padding: 0, paddingTop: 0, backgroundColor: theme.background },
  content: { flexShrink: 1, backgroundColor: appStyles.color.screenBg },
  texts: {
    paddingVertical: 0.09 * dimension.fullHeight,
    paddingHorizontal: 0.1 * dimension.fullWidth,
    gap: space.m,
  },
  title: {
    ...text.lead,
    textAlign: 'center',
  },
  text: {
    ...text.small,
    textAlign: 'center',
  },
  checkBox: { position: 'absolute', bottom: 0.012 * dimension.fullHeight, alignSelf: 'center' },
  buttons: {
    flexDirection: 'row',
    flexWrap: isStacked ? 'wrap' : 'nowrap',
    justifyContent: 'center',
    gap: space.s,
    paddingTop: space.m,
    paddingHorizontal: (dimension.fullWidth - BUTTON_WIDTH) / 2,
  },
  spread: { justifyContent: 'space-between' },
});
