import React, { useState } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  StyleSheet,
  Text,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { styles as core } from '@core/styles';
import { tracker, type EventName } from '@core/services/tracker';
import { Icon, Picture, type PictureSource } from '../pictures/Icon';
import { settle } from '../phone/motion';
import { Touchable } from './Touchable';
import { useBack } from '../overlays/useBack';

export type ActionButtonItem = {
  /** Also its key. */
  title: string;
  routeName: string;
  params?: object;
  icon?: PictureSource;
  /** Logged when the item is chosen. */
  trackingEvent?: EventName;
};

export type ActionButtonProps = {
  actionButtonItems?: readonly ActionButtonItem[];
  navigation: { navigate: (routeName: string, params?: object) => void };
  useHamburgerIcon?: boolean;
  /** Told whether the menu is open now. */
  onPress?: (isOpen: boolean) => void;
  buttonColor?: string;
  activeButtonColor?: string;
  backDropColor?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
  actionImageStyle?: StyleProp<ImageStyle>;
  actionContainerStyle?: StyleProp<ViewStyle>;
  /** Nothing stands between its parent and the screen's lower edge. */
  reachesEdge?: boolean;
};

const { fullHeight, fullWidth } = core.dimension;
const OFFSET_X = 0.075 * fullWidth;
const OFFSET_Y = OFFSET_X;
const BUTTON_SIZE = 0.13 * fullWidth;
const BUTTON_SPACING = 0.03 * fullHeight;
const ITEM_BUTTON_SIZE = 0.7 * BUTTON_SIZE;
const BACKDROP_SIZE_SMALL = 0.47 * fullHeight;
const BACKDROP_SIZE_MEDIUM = 0.6 * fullHeight;
const BACKDROP_SIZE_BIG = 0.65 * fullHeight;

function getBackdropSize(count: number): number {
  const size = { 1: BACKDROP_SIZE_SMALL, 2: BACKDROP_SIZE_MEDIUM }[count] ?? BACKDROP_SIZE_BIG;
  return Platform.OS === 'android' ? 1.1 * size : size;
}

/** A circle of which only the upper left part shows, in the screen's lower right corner. */
export const getBackdropStyle = (size: number) => ({
  position: 'absolute' as const,
  width: size,
  height: size,
  borderRadius: size,
  bottom: -size / 3,
  right: -size / 2.3,
});

/** The floating button of a screen, with its menu of places to go. It fills its parent and lets touches through. */
export function ActionButton(props: ActionButtonProps) {
  const { actionButtonItems: items = [], navigation, onPress, buttonColor = 'black' } = props;
  const [active, setActive] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const [open] = useState(() => new Animated.Value(0));
  const color = (active && props.activeButtonColor) || buttonColor;
  const turn = open.interpolate({
    inputRange: [0, 1],
    outputRange: ['0deg', props.useHamburgerIcon ? '90deg' : '45deg'],
  });

  function show(isOpen: boolean) {
    setActive(isOpen);
    settle(open, isOpen ? 1 : 0).start();
  }
  const close = () => show(false);
  useBack(active, close);

  function choose({ trackingEvent, routeName, params }: ActionButtonItem) {
    close();
    if (trackingEvent) tracker.logEvent(trackingEvent);
    navigation.navigate(routeName, params);
  }

  return (
    <View style={styles.screen}>
      {active && (
        <Pressable
          role="button"
          aria-label="Close menu"
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={close}
        />
      )}
      <Animated.View
        style={[
          getBackdropStyle(getBackdropSize(items.length)),
          { backgroundColor: props.backDropColor, opacity: open, transform: [{ scale: open }] },
          styles.untouchable,
        ]}
      />
      <View style={[styles.menu, props.reachesEdge && { bottom: OFFSET_Y + bottom }]}>
        {active &&
          items.map((item) => (
            <Animated.View key={item.title} style={{ opacity: open, transform: [{ scale: open }] }}>
              <Touchable
                role="menuitem"
                accessibilityLabel={item.title}
                testID={`actionButton-${item.title}`}
                style={styles.item}
                onPress={() => choose(item)}
              >
                {item.icon && <Text style={props.buttonTextStyle}>{item.title}</Text>}
                <View style={[item.icon ? styles.small : styles.big, props.actionContainerStyle]}>
                  {item.icon ? (
                    <Picture source={item.icon} style={[styles.picture, props.actionImageStyle]} />
                  ) : (
                    <Text numberOfLines={2} style={[props.buttonTextStyle, styles.inside]}>
                      {item.title}
                    </Text>
                  )}
                </View>
              </Touchable>
            </Animated.View>
          ))}
        <Touchable
          testID="actionButton"
          accessibilityLabel="More"
          aria-expanded={active}
          highlight={core.darken(color)}
          style={[styles.big, { backgroundColor: color }, core.shadowStyle]}
          onPress={() => {
            show(!active);
            onPress?.(!active);
          }}
        >
          <Animated.View style={{ transform: [{ rotate: turn }] }}>
            <Icon
              name={!props.useHamburgerIcon ? 'add' : active ? 'close' : 'menu'}
              size={0.5 * BUTTON_SIZE}
              color={core.readableOn(color)}
            />
          </Animated.View>
        </Touchable>
      </View>
    </View>
  );
}

const circle = (size: number) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
});

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  menu: {
    position: 'absolute',
    right: OFFSET_X,
    bottom: OFFSET_Y,
    alignItems: 'flex-end',
    gap: BUTTON_SPACING,
    pointerEvents: 'box-none',
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: core.space.m },
  big: circle(BUTTON_SIZE),
  small: { ...circle(ITEM_BUTTON_SIZE), marginHorizontal: (BUTTON_SIZE - ITEM_BUTTON_SIZE) / 2 },
  picture: { width: 0.5 * ITEM_BUTTON_SIZE, height: 0.5 * ITEM_BUTTON_SIZE },
  inside: { textAlign: 'center', fontSize: 11 },
});
