import { useState } from 'react';
import { View } from 'react-native';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';
import { MostPopularPostsContainer, MostRecentPostsContainer } from './PostsContainer';

type Order = 'most recent' | 'most popular';
const orders: readonly Order[] = ['most recent', 'most popular'];

export function Posts({ focused }: { focused: boolean }) {
  const [order, setOrder] = useState<Order>('most recent');
  return (
    <View style={styles.screen}>
      <View style={styles.choice}>
        {orders.map((text) => {
          const Button = text === order ? SolidButton : OutlinedButton;
          return (
            <Button
              key={text}
              small
              text={text}
              width={BUTTON_WIDTH}
              aria-pressed={text === order}
              onPress={() => setOrder(text)}
            />
          );
        })}
      </View>
      {order === 'most recent' ? (
        <MostRecentPostsContainer focused={focused} />
      ) : (
        <MostPopularPostsContainer focused={focused} />
      )}
    </View>
  );
}

const { color, dimension, space } = appStyles;
const BUTTON_WIDTH = 0.35 * dimension.fullWidth;
const styles = {
  screen: { flex: 1, backgroundColor: color.screenBg },
  choice: {
    flexDirection: 'row',
    gap: space.s,
    paddingTop: 0.03 * dimension.fullHeight,
    paddingBottom: space.s,
    paddingHorizontal: 0.05 * dimension.fullWidth,
  },
} as const;
