import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles } from '@/theme';

type Props = {
  text: string;
  onPress: () => void;
  /** Of the bar. */
  backgroundColor?: string;
  buttonColor?: string;
  textColor?: string;
};

/** A bar at the bottom of a screen, over its content. */
export function ConfirmBtn({ text, onPress, backgroundColor, buttonColor, textColor }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { backgroundColor, paddingBottom: Math.max(bottom, PADDING) }]}>
      <SolidButton text={text} onPress={onPress} backgroundColor={buttonColor} textColor={textColor} />
    </View>
  );
}

const PADDING = 0.05 * appStyles.dimension.fullHeight;
const styles = {
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', paddingTop: PADDING },
} as const;
