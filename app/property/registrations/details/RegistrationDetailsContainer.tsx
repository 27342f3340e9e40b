import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import type { RegistrationParams } from '../../routes';
import { kinds } from '../kinds';
import { useOwner } from '../useOwner';
import { RegistrationDetails } from './RegistrationDetails';

type Props = NativeStackScreenProps<RegistrationParams, 'RegistrationDetails'>;

export default function RegistrationDetailsContainer({ route }: Props) {
  const { registrationId, registrationType: type } = route.params;
  const kind = kinds[type];
  const owner = useOwner();
  const { data, isFetching, isRefetching, refetch } = useServerData(
    () => kind.get(owner, registrationId),
    (error) => appMessages.failedToFetchRegistration(type, error),
  );
  if (isFetching || (isRefetching && !data)) return <JumpingDots />;
  if (!data) return <TryAgain message={`Your ${type} could not be loaded.`} onRetry={refetch} />;
  return <RegistrationDetails kind={kind} owner={owner} stored={data} />;
}
