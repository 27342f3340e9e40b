import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useStoreData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import type { ChecklistParams } from '../routes';
import { inspectionAction } from '../state/rooms/actions';
import { inspectionSelector } from '../state/rooms/selectors';
import { Rooms } from './Rooms';

type Props = NativeStackScreenProps<ChecklistParams, 'ListRooms'>;

export default function ListRooms({ route: { params } }: Props) {
  const dispatch = useAppDispatch();
  const unitId = useAppSelector(unitSelector.getUnitId);
  const rooms = useStoreData({
    get: inspectionSelector.getRooms,
    hasFailed: inspectionSelector.hasFailedToFetch,
    fetch: inspectionAction.fetchRooms,
  });
  useEffect(() => void dispatch(inspectionAction.fetchRooms()), [dispatch, unitId]);
  return (
    <WhenLoaded answer={rooms} failure="Your checklist didn’t load.">
      {(found) => <Rooms rooms={found} params={params} />}
    </WhenLoaded>
  );
}
