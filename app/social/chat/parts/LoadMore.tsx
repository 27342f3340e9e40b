import { View } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { JumpingDots } from '@/components/loading/JumpingDots';

type Props = { text: string; isLoading: boolean; onPress: () => void };

/** Shown next to the oldest message of a list. */
export const LoadMore = ({ text, isLoading, onPress }: Props) => (
  <View style={place}>{isLoading ? <JumpingDots /> : <TextButton text={text} onPress={onPress} />}</View>
);

const place = { minHeight: 64, alignItems: 'center', justifyContent: 'center' } as const;
