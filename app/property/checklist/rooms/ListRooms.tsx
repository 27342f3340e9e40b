import { useEffect } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { createHasFailedSelector } from '@core/store/status';
import { sameId } from '@core/utils/sameId';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { inspectionAction } from '../state/rooms/actions';
import type { ChecklistParams } from '../routes';
import { Rooms } from './Rooms';

const hasFailed = createHasFailedSelector('ROOMS');

type Props = NativeStackScreenProps<ChecklistParams, 'ListRooms'>;

/** The rooms of the home, each with what is to be looked at. */
export default function ListRooms({ route: { params } }: Props) {
  const dispatch = useAppDispatch();
  const unitId = useAppSelector(unitSelector.getUnitId);
  const rooms = useAppSelector(({ inspection }) =>
    sameId(inspection.unitId, unitId) ? inspection.rooms : undefined,
  );
  const isMissing = useAppSelector(hasFailed);

  const fetchRooms = () => dispatch(inspectionAction.fetchRooms());
  useEffect(() => void dispatch(inspectionAction.fetchRooms()), [dispatch, unitId]);

  if (rooms) return <Rooms rooms={rooms} asked={params} />;
  return isMissing ? (
    <TryAgain message="Your checklist didn’t load." onRetry={fetchRooms} />
  ) : (
    <JumpingDots />
  );
}
