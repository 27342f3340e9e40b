import { View } from 'react-native';
import { JumpingDots } from '../loading/JumpingDots';
import { TryAgainButton } from '../loading/TryAgain';

/** Absent while no further page was asked for. */
export type NextPageState = 'loading' | 'failed';

type Props = { state: NextPageState; fetchNext: () => void };

/** Stands under the last row of a list with pages. */
export const NextPage = ({ state, fetchNext }: Props) => (
  <View style={style}>{state === 'loading' ? <JumpingDots /> : <TryAgainButton onRetry={fetchNext} />}</View>
);

const style = { height: 96, alignItems: 'center', justifyContent: 'center' } as const;
