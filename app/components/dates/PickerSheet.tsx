import React from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '@core/views/overlays/Sheet';
import { appStyles } from '@/theme';
import { SolidButton } from '../buttons/SolidButton';

type Props = React.PropsWithChildren<{
  isVisible: boolean;
  label?: string;
  onCancel: () => void;
  onDone: () => void;
  isDoneDisabled?: boolean;
}>;

const { dimension, space } = appStyles;
const BUTTON_WIDTH = (dimension.fullWidth - 3 * space.m) / 2;

/** The sheet of the date and time pickers, with "Cancel" and "Done". */
export function PickerSheet({
  isVisible,
  label = 'Date',
  onCancel,
  onDone,
  isDoneDisabled,
  children,
}: Props) {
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
          text="Cancel"
          width={BUTTON_WIDTH}
          onPress={onCancel}
          backgroundColor="transparent"
          textColor={appStyles.theme.getText1()}
        />
        <SolidButton text="Done" width={BUTTON_WIDTH} disabled={isDoneDisabled} onPress={onDone} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: space.m },
  actions: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.s },
});
