import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { amenitySelector } from '../../state/selectors';

/** `useServerData` that also reloads whenever a reservation was made or cancelled. */
export function useReservationData<Data>(
  ask: () => Promise<Data>,
  explain: (error: Error) => string,
  reason = '',
) {
  const version = useAppSelector(amenitySelector.getReservationsVersion);
  return useServerData(ask, explain, `${version} ${reason}`);
}
