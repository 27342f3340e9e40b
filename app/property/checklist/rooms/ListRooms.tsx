import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { useAppSelector } from '@/store/hooks';
import { useFreshStoreData } from '@/store/hooks/server';
import { unitSelector } from '@/store/unit/selectors';
import type { ChecklistParams } from '../routes';
import { inspectionAction } from '../state/rooms/actions';
import { inspectionSelector } from '../state/rooms/selectors';
import { Rooms } from './Rooms';

type Props = NativeStackScreenProps<ChecklistParams, 'ListRooms'>;

export default function ListRooms({ route: { params } }: Props) {
  const rooms = useFreshStoreData(
    {
      get: inspectionSelector.getRooms,
      hasFailed: inspectionSelector.hasFailedToFetch,
      fetch: inspectionAction.fetchRooms,
    },
    { id: useAppSelector(unitSelector.getUnitId) },
  );
  return (
    <WhenLoaded answer={rooms} failure="Your checklist could not be loaded.">
      {(found) => <Rooms rooms={found} params={params} />}
    </WhenLoaded>
  );
}
