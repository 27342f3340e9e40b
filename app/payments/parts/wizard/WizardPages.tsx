import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';
import { clipped } from '@core/views/phone/clipped';
import { Layer } from '@core/views/overlays/Layer';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { glide } from '@core/views/phone/motion';
import type { ProgressBarHandle } from '@core/views/loading/ProgressBar';
import { ThemedProgressBar } from '@/components/loading/ThemedProgressBar';
import { messageBar } from '@/store/message/messageBar';
import { appStyles } from '@/theme';
import { IsPageShown } from '../useIsInSight';
import { TurnedTo } from '../usePageHeading';
import { WizardFrame } from './WizardFrame';

type Props<Name extends string> = {
  current: NoInfer<Name>;
  /** In order, each with its render function. */
  pages: Record<Name, () => ReactNode>;
  /** Covers the page while it can't be used. */
  cover?: ReactNode;
};

/** The page's name for screen readers: "new method" for "newMethod". */
const spoken = (name: string) => name.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/**
 * The pages of a wizard, below its progress bar. A page is mounted when it is first shown and keeps its state from then
 * on. Hidden pages can't get the focus.
 */
export function WizardPages<Name extends string>({ current, pages, cover }: Props<Name>) {
  const names = Object.keys(pages) as Name[];
  const [turn, setTurn] = useState({ to: current, from: current, seen: [current] });
  if (turn.to !== current)
    setTurn({ to: current, from: turn.to, seen: [...new Set([...turn.seen, current])] });

  const bar = useRef<ProgressBarHandle>(null);
  const step = names.indexOf(current);
  useEffect(() => {
    Keyboard.dismiss();
    messageBar.leaveScreen();
    bar.current?.step(step);
  }, [step]);

  const [way] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    if (turn.from === turn.to) return;
    way.setValue(1);
    glide(way, 0, { duration: 300 }).start(({ finished }) => {
      if (finished) setTurn((last) => (last === turn ? { ...turn, from: turn.to } : last));
    });
  }, [turn, way]);

  /** The new page pushes the old one out, even if there are others in between. */
  const direction = Math.sign(names.indexOf(turn.to) - names.indexOf(turn.from)) * fullWidth;
  const placeOf = (name: Name) =>
    Animated.multiply(name === turn.to ? way : Animated.subtract(way, 1), direction);
  const isShown = (name: Name) => name === current && !cover;
  const isSeen = (name: Name) => name === turn.to || name === turn.from;

  return (
    <WizardFrame bar={<ThemedProgressBar ref={bar} numberOfSteps={names.length} />}>
      <View style={styles.pages}>
        {names
          .filter((name) => turn.seen.includes(name))
          .map((name) => (
            <Animated.View
              key={name}
              style={[
                StyleSheet.absoluteFill,
                !isSeen(name) && styles.hidden,
                { transform: [{ translateX: placeOf(name) }] },
              ]}
            >
              <Layer covered={!isShown(name)} style={styles.page}>
                <IsPageShown value={isShown(name)}>
                  <TurnedTo value={isShown(name) && turn.seen.length > 1 ? spoken(name) : ''}>
                    {pages[name]()}
                  </TurnedTo>
                </IsPageShown>
              </Layer>
            </Animated.View>
          ))}
        {cover && <View style={styles.cover}>{cover}</View>}
        <TapGuard key={current} />
      </View>
    </WizardFrame>
  );
}

const { fullWidth } = appStyles.dimension;
const styles = StyleSheet.create({
  pages: { flex: 1, ...clipped },
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: appStyles.color.screenBg },
  hidden: { display: 'none' },
});
