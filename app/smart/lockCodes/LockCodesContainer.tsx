import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { withDataLoadingIndicator } from '@/components/loading/withDataLoadingIndicator';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { LockCodes } from './LockCodes';

const LoadedLockCodes = withDataLoadingIndicator(LockCodes);

export default function LockCodesContainer({
  route,
  navigation,
}: NativeStackScreenProps<SmartParams, 'LockCodes'>) {
  const { id: lockId } = route.params;
  const dispatch = useAppDispatch();
  const fetchData = () => dispatch(devicesAction.fetchLockCodes(lockId));
  const isKnown = useAppSelector((state) => devicesSelector.areLockCodesKnown(state, lockId));
  const isFetching = useAppSelector(devicesSelector.isFetchingLockCodes);
  return (
    <LoadedLockCodes
      lockName={useAppSelector((state) => devicesSelector.getDeviceById(state, lockId)?.name ?? '')}
      categories={useAppSelector((state) => devicesSelector.getGroupedLockCodesForLock(state, lockId))}
      statuses={useAppSelector((state) => devicesSelector.getLockCodeStatusesForLock(state, lockId))}
      isFetching={isFetching && !isKnown} // somebody may wait at the door for a code that the phone knows
      isKnown={isKnown}
      fetchData={fetchData}
      tryAgain={fetchData}
      addCode={(type) => navigation.navigate('CreateCode', { lockId, type })}
      editCode={(codeId) => navigation.navigate('CreateCode', { lockId, codeId })}
      extendCode={(codeId) => navigation.navigate('ExtendCode', { lockId, codeId })}
      deleteCode={(codeId) => dispatch(devicesAction.deleteCode(lockId, codeId))}
      isResyncing={useAppSelector(devicesSelector.isResyncingLockCodes)}
      resyncCodes={() => dispatch(devicesAction.resyncCodes(lockId))}
    />
  );
}
