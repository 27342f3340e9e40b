import React from 'react';
import { Text, View } from 'react-native';
import { Deferred } from '@core/views/loading/Deferred';
import { LoopingDot } from '@core/views/loading/LoopingDot';
import { useIsLong } from '@core/views/loading/useIsLong';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  size?: 'small' | 'big';
  /** Shows grey dots, which match the colours of every property. */
  neutral?: boolean;
  /** What is waited for, when that can take long. */
  text?: string;
};

const BIG = 0.3 * appStyles.dimension.fullWidth;
const colored = ['#0C173C', '#59C09B', '#FDB627'];
const grey = ['#949494', '#949494', '#949494'];

/** Fills its parent while something is being fetched. The dots come only when that takes long. */
export function JumpingDots({ size = 'small', neutral = !appStyles.theme.isDefault(), text }: Props) {
  const width = size === 'big' ? BIG : BIG / 1.2;
  const dot = 0.13 * width;
  const isLong = useIsLong();
  return (
    <View style={styles.fill} accessible role="progressbar" aria-label={text ?? 'Loading'}>
      <View style={[styles.dots, { width, height: 0.75 * width, gap: dot }]}>
        {isLong &&
          (neutral ? grey : colored).map((color, index) => (
            <LoopingDot key={index} index={index} color={color} size={dot} jump />
          ))}
      </View>
      {!!text && <Deferred>{() => <Text style={styles.text}>{text}</Text>}</Deferred>}
    </View>
  );
}

const styles = createThemedStyles({
  fill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appStyles.color.screenBg,
  },
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { ...appStyles.text.body, position: 'absolute', top: '60%', padding: '10%', textAlign: 'center' },
});
