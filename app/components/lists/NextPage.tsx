import { View } from 'react-native';
import { JumpingDots } from '../loading/JumpingDots';
import { TryAgainButton } from '../loading/TryAgain';

/** `undefined` unless a further page was requested. */
export type NextPageState = 'loading' | 'failed';

type Props = { state: NextPageState; fetchNext: () => void };

/** The end of a list with pages: dots while the next one is loading, "Try again" after a failure. */
export const NextPage = ({ state, fetchNext }: Props) => (
  <View style={style}>{state === 'loading' ? <JumpingDots /> : <TryAgainButton onRetry={fetchNext} />}</View>
);

const style = { height: 96, alignItems: 'center', justifyContent: 'center' } as const;
