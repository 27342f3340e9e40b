import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the screen reader to this view. */
export const readFrom = (view: HostInstance): void => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
