import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { amenitySelector } from '../../state/selectors';

/** `useServerData` that also reloads whenever a reservation was made or cancelled, and when the app comes back. */
export function useReservationData<Data>(
  ask: () => Promise<Data>,
  explain: (error: Error) => string,
  reason = '',
) {
  const version = useAppSelector(amenitySelector.getReservationsVersion);
  const returns = useAppSelector(({ appstate }) => appstate.returns);
  return useServerData(ask, explain, `${version} ${returns} ${reason}`);
}
