import { View } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { JumpingDots } from '@/components/loading/JumpingDots';

type Props = { isLoading: boolean; onPress: () => void };

export const LoadMore = ({ isLoading, onPress }: Props) => (
  <View style={place}>
    {isLoading ? <JumpingDots /> : <TextButton text="Load More Notifications" onPress={onPress} />}
  </View>
);

const place = { height: 96, alignItems: 'center', justifyContent: 'center' } as const;
