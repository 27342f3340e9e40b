import React, { Children, useEffect, useRef, useState } from 'react';
import { Animated, Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { clipped } from '../phone/clipped';
import { styles as core } from '@core/styles';
import { Icon } from './Icon';
import { Layer } from '../overlays/Layer';
import { TapGuard } from '../overlays/TapGuard';
import { glide } from '../phone/motion';
import { Touchable } from '../buttons/Touchable';

/** Moves by this number of pages, backwards when negative. */
export type SwiperHandle = { scrollBy: (offset: number) => void };

type Props = {
  /** The pages. All are rendered at once, unless `loadMinimal`. */
  children: React.ReactNode;
  /** The page shown first. */
  index?: number;
  onIndexChanged?: (index: number) => void;
  onMounted?: (handle: SwiperHandle) => void;
  width?: number;
  height?: number;
  /** Renders only pages up to `loadMinimalSize` away. */
  loadMinimal?: boolean;
  loadMinimalSize?: number;
  showsButtons?: boolean;
  prevButton?: React.ReactNode;
  disableNextButton?: boolean;
  buttonWrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The pages of a wizard. A resident can't swipe them: they change through the handle or the buttons only. */
export function Swiper(props: Props) {
  const { index = 0, width = core.dimension.fullWidth, height, loadMinimal, loadMinimalSize = 1 } = props;
  const pages = Children.toArray(props.children);
  const last = pages.length - 1;
  const [current, setCurrent] = useState(index);
  const [place] = useState(() => new Animated.Value(index));

  function scrollBy(offset: number) {
    const next = Math.min(last, Math.max(0, current + offset));
    if (next === current) return;
    Keyboard.dismiss();
    setCurrent(next);
    glide(place, next, { duration: 300 }).start();
    props.onIndexChanged?.(next);
  }
  const latest = useRef(scrollBy);
  useEffect(() => {
    latest.current = scrollBy;
  });

  const { onMounted } = props;
  const tellHandle = useRef(onMounted);
  useEffect(() => {
    tellHandle.current?.({ scrollBy: (offset) => latest.current(offset) });
  }, []);

  const isMade = (page: number) => !loadMinimal || Math.abs(page - current) <= loadMinimalSize;
  return (
    <View style={[styles.window, { width, height }, !height && styles.fill, props.containerStyle]}>
      <Animated.View
        style={[
          styles.row,
          { width: width * pages.length, transform: [{ translateX: Animated.multiply(place, -width) }] },
          props.style,
        ]}
      >
        {pages.map((page, position) => (
          <Layer key={position} covered={position !== current} style={{ width }}>
            {isMade(position) && page}
          </Layer>
        ))}
      </Animated.View>
      {props.showsButtons && (
        <View style={[styles.buttons, props.buttonWrapperStyle]}>
          <Turn name="Previous" isOff={current === 0} onPress={() => scrollBy(-1)}>
            {props.prevButton ?? <Icon name="chevron-back" />}
          </Turn>
          <Turn name="Next" isOff={current === last || !!props.disableNextButton} onPress={() => scrollBy(1)}>
            <Icon name="chevron-forward" />
          </Turn>
        </View>
      )}
      <TapGuard key={current} />
    </View>
  );
}

type TurnProps = React.PropsWithChildren<{ name: string; isOff: boolean; onPress: () => void }>;

const Turn = ({ name, isOff, ...props }: TurnProps) => (
  <Touchable
    {...props}
    accessibilityLabel={name}
    disabled={isOff}
    style={[styles.button, isOff && styles.off]}
  />
);

const styles = StyleSheet.create({
  window: clipped,
  fill: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
  buttons: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: {
    width: core.touchTarget,
    height: core.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0 },
});
