import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { glide } from '@core/views/phone/motion';
import { Icon, type IconName } from '@core/views/pictures/Icon';

type Props = { name: IconName; color: string; size: number };

/** Fades when the icon or its colour changes. */
export function FadingIcon({ name, color, size }: Props) {
  const [{ shown, before }, setIcons] = useState<{ shown: Props; before?: Props }>({
    shown: { name, color, size },
  });
  const [opacity] = useState(() => new Animated.Value(1));
  if (shown.name !== name || shown.color !== color) setIcons({ shown: { name, color, size }, before: shown });

  useEffect(() => {
    if (!before) return;
    opacity.setValue(0);
    const fading = glide(opacity, 1, { duration: 350 });
    fading.start();
    return () => fading.stop();
  }, [before, opacity]);

  return (
    <View>
      {before && (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: Animated.subtract(1, opacity) }]}>
          <Icon {...before} />
        </Animated.View>
      )}
      <Animated.View style={{ opacity }}>
        <Icon {...shown} />
      </Animated.View>
    </View>
  );
}
