import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLiveValue } from '@core/hooks/liveValue';
import { glide } from '@core/views/phone/motion';
import { messageBar } from '@/store/message/messageBar';
import { appStyles } from '@/theme';
import { bannerHeight } from './bannerHeight';
import { Message } from './Message';

const { getMessage, closeMessage, subscribe } = messageBar;

/** The short messages near the top of the screen, over everything but the header: its buttons stay within reach. */
export function MessageBar() {
  const { top } = useSafeAreaInsets();
  const headerTop = Math.max(top, useLiveValue(bannerHeight));
  const message = useSyncExternalStore(subscribe, getMessage, getMessage);
  const [last, setLast] = useState(message); // keeps the text during the exit animation
  const [position] = useState(() => new Animated.Value(0));
  if (message && message !== last) setLast(message);

  useEffect(() => {
    const movement = glide(position, message ? 1 : 0);
    movement.start(({ finished }) => finished && !message && setLast(undefined));
    return () => movement.stop();
  }, [message, position]);

  if (!last) return null;
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [-HIDDEN_BY, 0] });
  return (
    <Animated.View
      role="alert"
      aria-live="assertive"
      style={[
        styles.bar,
        { top: headerTop + HEADER + appStyles.space.s, opacity: position, transform: [{ translateY }] },
      ]}
    >
      <Message message={last} hideMessage={closeMessage} />
    </Animated.View>
  );
}

const HEADER = appStyles.getHeaderHeightWithoutStatusBar();
const HIDDEN_BY = 60;

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
});
