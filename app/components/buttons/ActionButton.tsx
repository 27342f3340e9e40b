import React, { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { os } from '@core/platform/os';
import { tracker, type EventName } from '@core/services/tracker';
import { Touchable } from '@core/views/buttons/Touchable';
import { arrowKeys } from '@core/views/fields/keyStrokes';
import { Layer } from '@core/views/overlays/Layer';
import { useBack } from '@core/views/overlays/useBack';
import { settle } from '@core/views/phone/motion';
import { Icon, Picture, type PictureSource } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';

export type ActionButtonItem = {
  /** Has to be unique in the menu. */
  title: string;
  routeName: string;
  params?: object;
  icon?: PictureSource;
  /** Logged when the item is chosen. */
  trackingEvent?: EventName;
};

type Props = {
  actionButtonItems?: readonly ActionButtonItem[];
  useHamburgerIcon?: boolean;
  /** Called when the menu opens or closes. */
  onPress?: (isOpen: boolean) => void;
  /** Its parent reaches the lower edge of the screen, where the phone's own controls are. */
  reachesEdge?: boolean;
};

const { dimension, shadowStyle, space, text, theme } = appStyles;
const { fullHeight, fullWidth } = dimension;
const OFFSET_X = 0.075 * fullWidth;
const OFFSET_Y = OFFSET_X;
const BUTTON_SIZE = 0.13 * fullWidth;
const BUTTON_SPACING = 0.03 * fullHeight;
/** Padding for a list that lies behind the button, so that its last row can be scrolled clear of it. */
export const roomForActionButton = { paddingBottom: OFFSET_Y + BUTTON_SIZE + 0.03 * fullWidth };
const ITEM_BUTTON_SIZE = 0.7 * BUTTON_SIZE;
const room = Math.max(0, (appStyles.touchTarget - ITEM_BUTTON_SIZE) / 2);
const itemRoom = { top: room, bottom: room };
const BACKDROP_SIZE_SMALL = 0.47 * fullHeight;
const BACKDROP_SIZE_MEDIUM = 0.6 * fullHeight;
const BACKDROP_SIZE_BIG = 0.65 * fullHeight;

function getBackdropSize(count: number): number {
  const size = { 1: BACKDROP_SIZE_SMALL, 2: BACKDROP_SIZE_MEDIUM }[count] ?? BACKDROP_SIZE_BIG;
  return os === 'android' ? 1.1 * size : size;
}

/** A circle of which only the upper left part shows, in the screen's lower right corner. */
const getBackdropStyle = (size: number) => ({
  position: 'absolute' as const,
  width: size,
  height: size,
  borderRadius: size,
  bottom: -size / 3,
  right: -size / 2.3,
});

/** `backdrop` lies behind the open menu. */
function getColors(isOpen: boolean) {
  const { isDefault, getAccentDark25, getAccentLight50, getPrimary, getPrimaryLight15 } = appStyles.theme;
  return isDefault()
    ? { button: isOpen ? getAccentDark25() : getPrimary(), backdrop: getAccentLight50() }
    : { button: getPrimary(), backdrop: appStyles.setAlpha(getPrimaryLight15(), 0.9) };
}

/**
 * The floating button of a screen, with its menu of places to go. Render it as the last child of the screen, so that it
 * lies over the rest. It lets touches through.
 */
export function ActionButton({
  actionButtonItems: items = [],
  useHamburgerIcon,
  onPress,
  reachesEdge,
}: Props) {
  const navigation = useNavigation<{ navigate: (routeName: string, params?: object) => void }>();
  const [active, setActive] = useState(false);
  if (!useIsFocused() && active) setActive(false); // also when a notification has opened another screen
  const buttons = useRef<(View | null)[]>([]);
  const { bottom } = useSafeAreaInsets();
  const [open] = useState(() => new Animated.Value(0));
  const { button: color, backdrop } = getColors(active);
  const turn = open.interpolate({
    inputRange: [0, 1],
    outputRange: ['0deg', useHamburgerIcon ? '90deg' : '45deg'],
  });

  useEffect(() => settle(open, active ? 1 : 0).start(), [open, active]);
  const close = () => setActive(false);
  useBack(active, close);

  function choose({ trackingEvent, routeName, params }: ActionButtonItem) {
    if (trackingEvent) tracker.logEvent(trackingEvent);
    navigation.navigate(routeName, params);
  }

  const edge = OFFSET_Y + (reachesEdge ? bottom : 0);
  return (
    <View style={styles.screen}>
      <Animated.View
        style={[
          getBackdropStyle(getBackdropSize(items.length)),
          { backgroundColor: backdrop, opacity: open, transform: [{ scale: open }] },
          styles.untouchable,
        ]}
      />
      {active && (
        <Layer covered={false} dialog role="menu" label="More" style={StyleSheet.absoluteFill}>
          <Pressable
            role="menuitem"
            aria-label="Close menu"
            tabIndex={-1}
            style={StyleSheet.absoluteFill}
            onPress={close}
          />
          <View
            {...arrowKeys(() => buttons.current, 1)}
            style={[styles.menu, { bottom: edge + BUTTON_SIZE + BUTTON_SPACING }]}
          >
            {items.map((item, index) => (
              <Animated.View key={item.title} style={{ opacity: open, transform: [{ scale: open }] }}>
                <Touchable
                  ref={(button) => {
                    buttons.current[index] = button;
                  }}
                  role="menuitem"
                  hitSlop={itemRoom}
                  accessibilityLabel={item.title}
                  testID={`actionButton-${item.title}`}
                  style={styles.item}
                  onPress={() => choose(item)}
                >
                  {item.icon && (
                    <Text maxFontSizeMultiplier={1.5} style={styles.text}>
                      {item.title}
                    </Text>
                  )}
                  <View style={[item.icon ? styles.small : styles.big, styles.outlined]}>
                    {item.icon ? (
                      <Picture source={item.icon} style={styles.picture} />
                    ) : (
                      <Text numberOfLines={2} allowFontScaling={false} style={[styles.text, styles.inside]}>
                        {item.title}
                      </Text>
                    )}
                  </View>
                </Touchable>
              </Animated.View>
            ))}
          </View>
        </Layer>
      )}
      <Touchable
        testID="actionButton"
        accessibilityLabel="More"
        aria-expanded={active}
        highlight={appStyles.darken(color)}
        style={[styles.big, styles.button, { backgroundColor: color, bottom: edge }]}
        onPress={() => {
          setActive(!active);
          onPress?.(!active);
        }}
      >
        <Animated.View style={{ transform: [{ rotate: turn }] }}>
          <Icon
            name={!useHamburgerIcon ? 'add' : active ? 'close' : 'menu'}
            size={0.5 * BUTTON_SIZE}
            color={appStyles.readableOn(color)}
          />
        </Animated.View>
      </Touchable>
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

const styles = createThemedStyles({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  button: { ...shadowStyle, position: 'absolute', right: OFFSET_X },
  menu: {
    position: 'absolute',
    right: OFFSET_X,
    alignItems: 'flex-end',
    gap: BUTTON_SPACING,
    pointerEvents: 'box-none',
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  big: circle(BUTTON_SIZE),
  small: { ...circle(ITEM_BUTTON_SIZE), marginHorizontal: (BUTTON_SIZE - ITEM_BUTTON_SIZE) / 2 },
  outlined: { borderWidth: 1, borderColor: theme.accent, backgroundColor: 'transparent' },
  text: { ...text.rowTitle, color: theme.primaryText },
  picture: { width: 0.5 * ITEM_BUTTON_SIZE, height: 0.5 * ITEM_BUTTON_SIZE, tintColor: theme.primaryText },
  inside: { textAlign: 'center', fontSize: 11 },
});
