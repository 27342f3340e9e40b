import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useServerData } from '@/store/hooks/server';
import { appMessages } from '@/vocabulary/appMessages';
import type { RegistrationParams } from '../../routes';
import { kinds } from '../kinds';
import { useOwner } from '../parts/useOwner';
import { RegistrationDetails } from './RegistrationDetails';

type Props = NativeStackScreenProps<RegistrationParams, 'RegistrationDetails'>;

export default function RegistrationDetailsContainer({ route }: Props) {
  const { registrationId, registrationType: type } = route.params;
  const kind = kinds[type];
  const owner = useOwner();
  const registration = useServerData(
    () => kind.get(owner, registrationId),
    (error) => appMessages.failedToFetchRegistration(type, error),
  );
  return (
    <WhenLoaded answer={registration} failure={`Your ${type} could not be loaded.`}>
      {(stored) => <RegistrationDetails kind={kind} owner={owner} stored={stored} />}
    </WhenLoaded>
  );
}
