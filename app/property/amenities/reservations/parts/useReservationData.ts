import { useEffect, useRef } from 'react';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { amenitySelector } from '../../state/selectors';

/** `useServerData` that reloads whenever a reservation was made or cancelled, and when the app comes back. */
export function useReservationData<Data>(...query: Parameters<typeof useServerData<Data>>) {
  const answer = useServerData(...query);
  const { refetch } = answer;
  const version = useAppSelector(
    (state) => `${amenitySelector.getReservationsVersion(state)} ${state.appstate.returns}`,
  );
  const shown = useRef(version);
  useEffect(() => {
    if (shown.current === version) return;
    shown.current = version;
    void refetch();
  }, [refetch, version]);
  return answer;
}
