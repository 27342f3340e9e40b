import React, { useRef, useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { PressesIgnored, Touchable } from '../buttons/Touchable';

export type SwipeableRowHandle = SwipeableMethods;

export type SwipeableRowProps = React.PropsWithChildren<{
  ref?: React.Ref<SwipeableRowHandle>;
  actionText: string;
  onActionPress?: () => void;
  actionStyle?: StyleProp<ViewStyle>;
  actionTextStyle?: StyleProp<TextStyle>;
}>;

const FULL_SIZE_AT = 80;

/** A row that shows one action when it is swiped to the left. Load it through `lazyGestures`. */
export function SwipeableRow({ ref, children, ...action }: SwipeableRowProps) {
  const [isPulled, setPulled] = useState(false);
  return (
    <Swipeable
      ref={ref}
      rightThreshold={40}
      overshootRight={false}
      onSwipeableOpenStartDrag={() => setPulled(true)}
      onSwipeableClose={() => setPulled(false)}
      renderRightActions={(_progress, translation, row) => (
        <Action {...action} translation={translation} row={row} />
      )}
    >
      <PressesIgnored value={isPulled}>{children}</PressesIgnored>
    </Swipeable>
  );
}

type ActionProps = Omit<SwipeableRowProps, 'ref' | 'children'> & {
  translation: SharedValue<number>;
  row: SwipeableMethods;
};

function Action({ actionText, onActionPress, actionStyle, actionTextStyle, translation, row }: ActionProps) {
  const isPressed = useRef(false);
  const growing = useAnimatedStyle(() => ({
    transform: [{ scale: Math.min(1, Math.max(0, -translation.value / FULL_SIZE_AT)) }],
  }));
  // The keyboard can reach the action before the row uncovers it.
  const uncover = () => !isPressed.current && row.openRight();
  return (
    <Touchable
      accessibilityLabel={actionText}
      activeOpacity={0.8}
      onPressIn={() => {
        isPressed.current = true;
      }}
      onPressOut={() => {
        isPressed.current = false;
      }}
      onFocus={uncover}
      onBlur={row.close}
      onPress={() => {
        onActionPress?.();
        row.close();
      }}
      style={[styles.action, actionStyle]}
    >
      <Animated.Text style={[actionTextStyle, growing]}>{actionText}</Animated.Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({ action: { alignItems: 'flex-end', justifyContent: 'center' } });
