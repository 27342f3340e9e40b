import { useEffect, useRef } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { quietly } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { getIsConnected } from '@/store/network/selectors';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { getDeviceName } from '../state/devices/views';
import { LockCodes } from './LockCodes';

/** Codes from the last visit are shown at once: somebody may need one at the door. */
export default function LockCodesContainer({
  route,
  navigation,
}: NativeStackScreenProps<SmartParams, 'LockCodes'>) {
  const { lockId } = route.params;
  const dispatch = useAppDispatch();
  const codes = useFreshStoreData(
    {
      get: (state) => devicesSelector.getGroupedLockCodesForLock(state, lockId),
      hasFailed: devicesSelector.haveLockCodesFailed,
      fetch: () => devicesAction.fetchLockCodes(lockId),
    },
    { id: lockId },
  );
  const isConnected = useAppSelector(getIsConnected);
  // A new list of devices means that events of the hub may have been missed, and with them a new code.
  const list = useAppSelector(devicesSelector.getIds);
  const lastList = useRef(list);
  useEffect(() => {
    if (list !== lastList.current) dispatch(quietly(devicesAction.fetchLockCodes(lockId)));
    lastList.current = list;
  }, [list, lockId, dispatch]);
  const lock = useAppSelector((state) => devicesSelector.getDeviceById(state, lockId));
  const statuses = useAppSelector((state) => devicesSelector.getLockCodeStatusesForLock(state, lockId));
  const isReading = useAppSelector(devicesSelector.isFetchingLockCodes);
  const isResyncing = useAppSelector(devicesSelector.isResyncingLockCodes);

  return (
    <WhenLoaded
      answer={codes}
      waiting="Getting the codes from the lock. This can take a minute."
      failure="The codes for this lock could not be loaded."
    >
      {(categories) => (
        <LockCodes
          lockName={lock ? getDeviceName(lock) : ''}
          categories={categories}
          statuses={statuses}
          addCode={(type) => navigation.navigate('CreateCode', { lockId, type })}
          editCode={(codeId) => navigation.navigate('CreateCode', { lockId, codeId })}
          extendCode={(codeId) => navigation.navigate('ExtendCode', { lockId, codeId })}
          deleteCode={(codeId) => dispatch(devicesAction.deleteCode(lockId, codeId))}
          areOld={codes.hasFailed || !isConnected} // without a network no change arrives
          readAgain={codes.refetch}
          isReading={isReading}
          isResyncing={isResyncing}
          resyncCodes={() => dispatch(devicesAction.resyncCodes(lockId))}
        />
      )}
    </WhenLoaded>
  );
}
