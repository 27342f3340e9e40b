import React, { createContext, useContext } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { pressed } from '../../services/signals';
import { spaceKey } from '../fields/keyStrokes';
import { HitArea } from './HitArea';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Colour of the background while pressed, on Android of the ripple; without it the view fades. */
  highlight?: string;
  /** The opacity while pressed. */
  activeOpacity?: number;
  ref?: React.Ref<View>;
};

const hasRipple = Platform.OS === 'android';
/** Browsers know `aria-selected` only in lists and tabs: a chosen button is "pressed". */
const nameState = (props: TouchableProps): object =>
  Platform.OS === 'web' && !props.role && props['aria-selected'] !== undefined
    ? { 'aria-selected': undefined, 'aria-pressed': props['aria-selected'] }
    : {};
const rippled = { overflow: 'hidden' } as const;

/** True inside a row that is being swiped. Otherwise releasing the mouse would press something in the row. */
export const PressesIgnored = createContext(false);

/** The base of all controls that can be pressed. */
export function Touchable({
  children,
  style,
  highlight,
  activeOpacity = 0.6,
  accessibilityLabel,
  hitSlop,
  onPress,
  ...props
}: TouchableProps) {
  const isIgnored = useContext(PressesIgnored);
  const feedback = highlight ? { backgroundColor: highlight } : { opacity: activeOpacity };
  const ripples = hasRipple && !!highlight;

  function press(event: GestureResponderEvent) {
    pressed.tell();
    onPress?.(event);
  }
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      hitSlop={hitSlop}
      android_ripple={ripples ? { color: highlight, foreground: true } : undefined}
      {...(props.role && props.role !== 'link' && spaceKey)}
      {...props}
      onPress={isIgnored || !onPress ? undefined : press}
      {...nameState(props)}
      style={(state) => [style, ripples ? rippled : state.pressed && feedback]}
    >
      <HitArea slop={hitSlop} />
      {children}
    </Pressable>
  );
}
