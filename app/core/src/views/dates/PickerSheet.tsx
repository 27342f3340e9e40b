import React from 'react';
import { StyleSheet, View } from 'react-native';
import { styles as core } from '@core/styles';
import type { CalendarLook } from './CellGrid';
import { Sheet } from '../overlays/Sheet';
import { SolidButton } from '../buttons/SolidButton';

type Props = React.PropsWithChildren<{
  isVisible: boolean;
  label?: string;
  onCancel: () => void;
  onDone: () => void;
  isDoneDisabled?: boolean;
  look: CalendarLook;
}>;

const BUTTON_WIDTH = (core.dimension.fullWidth - 3 * core.space.m) / 2;

/** Holds what a date or time is picked from, over "Cancel" and "Done". */
export function PickerSheet({
  isVisible,
  label = 'Date',
  onCancel,
  onDone,
  isDoneDisabled,
  look,
  children,
}: Props) {
  const { doneActionColor = 'black', textActionFontFamily: fontFamily, textActionFontSize: fontSize } = look;
  const doneColor = isDoneDisabled ? '#BABABA' : doneActionColor;
  const button = { height: 48, width: BUTTON_WIDTH };
  return (
    <Sheet
      open={isVisible}
      onClose={onCancel}
      label={label}
      propagateSwipe
      style={styles.sheet}
      testID="date-picker"
    >
      {children}
      <View style={styles.actions}>
        <SolidButton
          {...button}
          text="Cancel"
          onPress={onCancel}
          backgroundColor="transparent"
          textStyle={{ fontFamily, fontSize, color: 'black' }}
        />
        <SolidButton
          {...button}
          text="Done"
          onPress={onDone}
          disabled={isDoneDisabled}
          backgroundColor={doneColor}
          textStyle={{ fontFamily, fontSize, color: core.readableOn(doneColor) }}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: core.space.m },
  actions: { flexDirection: 'row', justifyContent: 'space-between', marginTop: core.space.s },
});
