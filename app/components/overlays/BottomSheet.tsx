import React from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Sheet } from '@core/views/overlays/Sheet';
import { appStyles } from '@/theme';

export type BottomSheetProps = React.PropsWithChildren<{
  isVisible: boolean;
  onBackdropPress?: () => void;
  /** Where a tap beside the sheet doesn't close it, what Android's back button and the Escape key do. */
  onBack?: () => void;
  /** What a swipe down does; what a tap beside the sheet does unless given. */
  onSwipeComplete?: () => void;
  /** `null` holds the sheet where it is. */
  swipeDirection?: 'down' | null;
  propagateSwipe?: boolean;
  /** A tapped notification doesn't close it, since closing it decides something. */
  staysOpen?: boolean;
  /** How long it takes no touch once it has opened. */
  guardTime?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Names a sheet without a heading. */
  label?: string;
  testID?: string;
}>;

const inner = { padding: appStyles.space.l, paddingTop: appStyles.space.xl };

/** A sheet whose caller opens and closes it with `isVisible`; it only reports taps beside it and swipes. */
export const BottomSheet = ({
  isVisible,
  onBackdropPress,
  contentContainerStyle,
  ...props
}: BottomSheetProps) => (
  <Sheet {...props} open={isVisible} onClose={onBackdropPress} style={[inner, contentContainerStyle]} />
);
