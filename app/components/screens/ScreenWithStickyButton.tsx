import React from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useVisibleFocus } from '@core/views/fields/useVisibleFocus';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { appStyles, createThemedStyles } from '@/theme';
import { SolidButton } from '../buttons/SolidButton';

type Props = React.PropsWithChildren<{
  buttonText?: string;
  onPress?: () => void;
  /** The form is being submitted. Its fields are locked meanwhile, since further changes would be lost. */
  isLoading?: boolean;
  /** Replaces the button at the bottom. */
  renderButtons?: () => React.ReactNode;
  scrollView?: React.RefObject<ScrollView | null>;
  /** Set it to 0 if nothing in the body can be focused, so that it can be scrolled by keyboard. */
  tabIndex?: 0;
}>;

export const BUTTON_CONTAINER_PADDING_VERTICAL = 0.03 * appStyles.dimension.fullHeight;

/** A scrolling body over a button that stays in place, above the keyboard too. */
export function ScreenWithStickyButton({
  children,
  renderButtons,
  scrollView,
  tabIndex,
  buttonText,
  onPress,
  isLoading,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  function press() {
    Keyboard.dismiss();
    onPress?.();
  }
  return (
    <KeyboardAvoidingView>
      <ScrollView
        {...useVisibleFocus(scrollView)}
        tabIndex={tabIndex}
        style={styles.body}
        contentContainerStyle={isLoading && styles.untouchable}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: Math.max(bottom, BUTTON_CONTAINER_PADDING_VERTICAL) }]}>
        {renderButtons ? (
          renderButtons()
        ) : (
          <SolidButton text={buttonText} isLoading={isLoading} onPress={press} />
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = createThemedStyles({
  body: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  buttons: {
    alignItems: 'center',
    paddingTop: BUTTON_CONTAINER_PADDING_VERTICAL,
    backgroundColor: appStyles.theme.background,
  },
});
