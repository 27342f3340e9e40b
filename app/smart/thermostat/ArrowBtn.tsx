/*
 * Draws an up or down arrow that calls `onStep` once per tap and repeatedly while held. `useHold`
 * supplies the press handlers, which share a timer and a flag kept in refs, so changing them
 * causes no render.
 */
import { useEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles } from '@/theme';

const REPEAT_MS = 120;

/** Steps once at the press, then repeatedly until the button is released or the screen loses the focus. */
function useHold(onStep: () => void) {
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const isHeld = useRef(false);
  const isShown = useIsFocused();
  // The cleanup runs when the focus changes and on unmounting, so the interval stops even if no
  // `onPressOut` arrives.
  useEffect(() => () => clearInterval(timer.current), [isShown]);
  return {
    onPressIn() {
      isHeld.current = true;
      clearInterval(timer.current);
      // The interval keeps the `onStep` of the render in which the press began, so `onStep` has to
      // work from the latest state, not from values captured then.
      timer.current = setInterval(onStep, REPEAT_MS);
      onStep();
    },
    onPressOut: () => clearInterval(timer.current),
    /** Screen readers send no `onPressIn`. */
    onPress() {
      // After a touch the step was already taken in `onPressIn`, so a second one here would count
      // the tap twice.
      if (!isHeld.current) onStep();
      isHeld.current = false;
    },
  };
}

type Props = { label: string; isUp: boolean; onStep: () => void };

export const ArrowBtn = ({ label, isUp, onStep }: Props) => (
  <Touchable
    {...useHold(onStep)}
    accessibilityLabel={label}
    hitSlop={appStyles.size.hitSlop}
    activeOpacity={0.2}
    style={styles.button}
  >
    <Icon name={isUp ? 'chevron-up' : 'chevron-down'} size={ARROW} color="white" />
  </Touchable>
);

const ARROW = 0.13 * appStyles.dimension.fullWidth;
const styles = {
  button: {
    minWidth: 2 * appStyles.touchTarget,
    minHeight: 1.5 * appStyles.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
} as const;
