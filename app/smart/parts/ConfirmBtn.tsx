import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';

type Props = {
  text: string;
  onPress: () => void;
  /** Lies over the screen's content instead of below it. */
  isOver?: boolean;
  backgroundColor?: string;
  buttonColor?: string;
  textColor?: string;
};

/** The bar at the bottom of a screen. */
export function ConfirmBtn({ text, onPress, isOver, backgroundColor, buttonColor, textColor }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.bar,
        isOver && styles.over,
        { backgroundColor, paddingBottom: Math.max(bottom, PADDING) },
      ]}
    >
      <SolidButton text={text} onPress={onPress} backgroundColor={buttonColor} textColor={textColor} />
    </View>
  );
}

const PADDING = 0.05 * appStyles.dimension.fullHeight;
const styles = {
  bar: { alignItems: 'center', paddingTop: PADDING, paddingHorizontal: appStyles.edge },
  over: { position: 'absolute', left: 0, right: 0, bottom: 0 },
} as const;
