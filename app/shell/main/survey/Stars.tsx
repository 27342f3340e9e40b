import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { glide } from '@core/views/phone/motion';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles, createThemedStyles } from '@/theme';

const { color, dimension, space, text } = appStyles;
const numbers = Array.from({ length: 10 }, (_, index) => index + 1);
const SIZE = Math.min(36, (dimension.fullWidth - 2 * space.l) / numbers.length - 3);

const bounce = { duration: 400, easing: Easing.elastic(1.2) };

function Star({ isFilled, isChosen }: { isFilled: boolean; isChosen: boolean }) {
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isChosen) return scale.setValue(1);
    scale.setValue(0);
    const movement = glide(scale, 1, bounce);
    movement.start();
    return () => movement.stop();
  }, [isChosen, scale]);
  return (
    <Animated.View style={[styles.star, isFilled && styles.filled, { transform: [{ scale }] }]}>
      <Icon
        name={isFilled ? 'star' : 'star-outline'}
        size={0.55 * SIZE}
        color={isFilled ? 'white' : color.bannerBtn}
      />
    </Animated.View>
  );
}

type Props = { rating: number; onRate: (rating: number) => void };

export const Stars = ({ rating, onRate }: Props) => (
  <View>
    <View role="radiogroup" aria-label="Rating" style={styles.row}>
      {numbers.map((number) => (
        <Touchable
          key={number}
          role="radio"
          accessibilityLabel={`${number} of 10`}
          aria-checked={number === rating}
          onPress={() => onRate(number)}
          style={styles.button}
        >
          <Star isFilled={number <= rating} isChosen={number === rating} />
        </Touchable>
      ))}
    </View>
    <View style={styles.ends}>
      <Text style={captions.text}>Unhappy</Text>
      <Text style={captions.text}>Happy</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3 },
  button: { width: SIZE, height: appStyles.touchTarget, alignItems: 'center', justifyContent: 'center' },
  star: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.starBg,
  },
  filled: { backgroundColor: color.bannerBtn },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});

const captions = createThemedStyles({
  text: text.tag,
});
