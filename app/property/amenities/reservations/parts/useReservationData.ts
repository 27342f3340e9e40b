import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { amenitySelector } from '../../state/selectors';

type Query<Data> = Parameters<typeof useServerData<Data>>;

/** `useServerData` that also reloads whenever a reservation was made or cancelled, and when the app comes back. */
export const useReservationData = <Data>(ask: Query<Data>[0], explain: Query<Data>[1], reason = '') =>
  useServerData(
    ask,
    explain,
    useAppSelector(
      (state) => `${amenitySelector.getReservationsVersion(state)} ${state.appstate.returns} ${reason}`,
    ),
  );
