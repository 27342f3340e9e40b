import React, { use, useEffect, useLayoutEffect, useRef, useState, type ComponentType } from 'react';
import { Animated, PanResponder, StyleSheet, Text, View } from 'react-native';
import { NavigationRouteContext } from '@react-navigation/native';
import { clipped } from '@core/views/phone/clipped';
import { arrowKeys } from '@core/views/fields/keyStrokes';
import { glide } from '@core/views/phone/motion';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

export type TabRoute = {
  key: string;
  title: string;
  /** Marks a tab with something new. */
  hasDot?: boolean;
};
export type Scene<R extends TabRoute = TabRoute> = { route: R; jumpTo: (key: string) => void };

type Props<R extends TabRoute> = {
  routes: readonly R[];
  /** The tab shown first, and again when a link leads to the screen that shows another one. */
  index?: number;
  renderScene?: (scene: Scene<R> & { focused: boolean }) => React.ReactNode;
  /** Instead of `renderScene`: a page for each route key. */
  sceneMap?: Record<string, ComponentType<Scene<R>>>;
  onIndexChanged?: (index: number) => void;
  onTabPress?: (event: { route: R }) => void;
  swipeEnabled?: boolean;
  /** Renders a page only once it is shown, and keeps it from then on. */
  lazy?: boolean;
};

const { dimension, space, text, theme } = appStyles;
const SWIPE = { distance: 90, velocity: 0.9 };

export function TabView<R extends TabRoute>(props: Props<R>) {
  const {
    routes,
    index = 0,
    renderScene,
    sceneMap,
    onIndexChanged,
    onTabPress,
    swipeEnabled,
    lazy = true,
  } = props;
  const [shown, setShown] = useState({ key: routes[index]?.key, position: index });
  const [width, setWidth] = useState(dimension.fullWidth);
  const [at] = useState(() => new Animated.Value(index));
  const tabs = useRef<(View | null)[]>([]);

  const params = use(NavigationRouteContext)?.params;
  const [opened, setOpened] = useState(params);
  if (opened !== params) {
    setOpened(params);
    setShown({ key: routes[index]?.key, position: index });
  }

  // Other tabs may appear or disappear before the open one. If the open one disappears, the next one opens.
  const found = routes.findIndex(({ key }) => key === shown.key);
  const position = found >= 0 ? found : Math.max(0, Math.min(shown.position, routes.length - 1));
  const key = routes[position]?.key;
  if (key !== shown.key || position !== shown.position) setShown({ key, position });

  const target = useRef(position);
  useLayoutEffect(() => {
    if (target.current !== position) at.setValue(position);
    target.current = position;
  }, [at, position]);

  const show = (next: number) => {
    target.current = next;
    glide(at, next).start();
    if (next === position) return;
    onIndexChanged?.(next);
    setShown({ key: routes[next]?.key, position: next });
  };
  /** Titles grow with the resident's text size as far as the longest one fits into its tab. */
  const longest = Math.max(...routes.map(({ title }) => title.length));
  const room = width / routes.length - 2 * space.s;
  const largest = Math.max(1, room / (0.62 * text.tag.fontSize * longest));
  const { neighbour, panHandlers } = useSwipe({ at, width, position, last: routes.length - 1, show });

  const [drawn, setDrawn] = useState<readonly string[]>([]);
  const missing = routes.filter(
    (route, page) => (page === position || page === neighbour) && !drawn.includes(route.key),
  );
  if (missing.length > 0) setDrawn([...drawn, ...missing.map((route) => route.key)]);

  const jumpTo = (key: string) => {
    const next = routes.findIndex((route) => route.key === key);
    if (next >= 0) show(next);
  };
  const drawScene = (route: R, focused: boolean) => {
    const Page = sceneMap?.[route.key];
    return Page ? <Page route={route} jumpTo={jumpTo} /> : renderScene?.({ route, jumpTo, focused });
  };

  return (
    <View style={styles.fill} onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      <View role="tablist" style={styles.bar} {...arrowKeys(() => tabs.current, 1)}>
        {routes.map((route, tab) => (
          <Touchable
            key={route.key}
            ref={(view) => {
              tabs.current[tab] = view;
            }}
            role="tab"
            aria-selected={tab === position}
            accessibilityLabel={route.title}
            accessibilityHint={route.hasDot ? 'Something new' : undefined}
            onPress={() => {
              onTabPress?.({ route });
              show(tab);
            }}
            style={styles.tab}
          >
            {route.hasDot && <View style={styles.dot} />}
            <Text numberOfLines={1} maxFontSizeMultiplier={largest} style={styles.title}>
              {route.title}
            </Text>
          </Touchable>
        ))}
        <Animated.View
          style={[
            styles.indicator,
            {
              width: `${100 / routes.length}%`,
              transform: [{ translateX: Animated.multiply(at, width / routes.length) }],
            },
          ]}
        />
      </View>
      <View style={[styles.fill, styles.pages]} {...(swipeEnabled && panHandlers)}>
        {routes.map((route, page) => {
          const focused = page === position;
          const isAway = !focused && page !== neighbour;
          const translateX = at.interpolate({
            inputRange: [page - 1, page + 1],
            outputRange: [width, -width],
          });
          return (
            <Animated.View
              key={route.key}
              accessibilityElementsHidden={!focused}
              importantForAccessibility={focused ? 'auto' : 'no-hide-descendants'}
              style={[
                focused ? styles.fill : StyleSheet.absoluteFill,
                isAway && away,
                { transform: [{ translateX }] },
              ]}
            >
              {(!lazy || drawn.includes(route.key)) && drawScene(route, focused)}
            </Animated.View>
          );
        })}
      </View>
    </View>
  );
}

// In a browser nothing on another page can be focused or found. It disappears once the pages have moved.
const away: object = { visibility: 'hidden', transitionProperty: 'visibility', transitionDuration: '240ms' };

type SwipeInputs = {
  at: Animated.Value;
  width: number;
  position: number;
  last: number;
  show: (page: number) => void;
};

/** The pages follow the finger; `neighbour` is the one that comes into sight. */
function useSwipe(inputs: SwipeInputs) {
  const current = useRef(inputs);
  useEffect(() => {
    current.current = inputs;
  });
  const [neighbour, setNeighbour] = useState<number>();
  const [{ panHandlers }] = useState(() => {
    const settle = (by: number) => {
      const { position, last, show } = current.current;
      show(Math.min(Math.max(position + by, 0), last));
      setNeighbour(undefined);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderMove: (_, { dx }) => {
        const { at, width, position, last } = current.current;
        setNeighbour(position - Math.sign(dx));
        at.setValue(Math.min(Math.max(position - dx / width, 0), last));
      },
      onPanResponderRelease: (_, { dx, vx }) =>
        settle(Math.abs(dx) > SWIPE.distance || Math.abs(vx) > SWIPE.velocity ? -Math.sign(dx) : 0),
      onPanResponderTerminate: () => settle(0),
    });
  });
  return { neighbour, panHandlers };
}

const styles = createThemedStyles({
  fill: { flexGrow: 1, flexShrink: 1 },
  bar: {
    flexDirection: 'row',
    minHeight: Math.max(appStyles.touchTarget, 0.055 * dimension.fullHeight),
    backgroundColor: theme.nav,
  },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.s,
  },
  dot: {
    width: 0.015 * dimension.fullWidth,
    height: 0.015 * dimension.fullWidth,
    borderRadius: dimension.fullWidth,
    backgroundColor: theme.error,
    marginRight: 0.02 * dimension.fullWidth,
  },
  title: {
    ...text.tag,
    ...text.strong,
    flexShrink: 1,
    color: theme.topTabText,
    textAlign: 'center',
  },
  indicator: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    height: 3,
    backgroundColor: theme.topTabIndicator,
  },
  pages: clipped,
});
