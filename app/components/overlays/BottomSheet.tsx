import React from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Sheet } from '@core/views/overlays/Sheet';
import { appStyles } from '@/theme';

export type BottomSheetProps = React.PropsWithChildren<{
  isVisible: boolean;
  onBackdropPress?: () => void;
  /** What Android's back button and the Escape key do, if not the same as a tap beside the sheet. */
  onBack?: () => void;
  /** What a swipe down does. Defaults to what a tap beside the sheet does. */
  onSwipeComplete?: () => void;
  /** `null` turns off swiping. */
  swipeDirection?: 'down' | null;
  propagateSwipe?: boolean;
  /** Keeps the sheet open when a notification is tapped, because closing it would count as an answer. */
  staysOpen?: boolean;
  /** How long the sheet ignores touches after it has opened, in milliseconds. */
  guardTime?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The name of a sheet without a heading, for screen readers. */
  label?: string;
  testID?: string;
}>;

const inner = { padding: appStyles.space.l, paddingTop: appStyles.space.xl };

/** A sheet that is opened and closed by `isVisible`. Taps beside it and swipes are only reported to the caller. */
export const BottomSheet = ({
  isVisible,
  onBackdropPress,
  contentContainerStyle,
  ...props
}: BottomSheetProps) => (
  <Sheet {...props} open={isVisible} onClose={onBackdropPress} style={[inner, contentContainerStyle]} />
);
